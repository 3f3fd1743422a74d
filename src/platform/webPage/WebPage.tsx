import type * as Library from 'react-native-webview';

import type { WebPageProps } from './types';

/** An embedded web page. Non-web links, such as phone numbers, open in the system's apps. */
export function WebPage({ address, title, onLoadEnd }: WebPageProps) {
  // Required lazily: the navigators import the screens that use it, but few users open them.
  const { WebView }: typeof Library = require('react-native-webview');
  return (
    <WebView
      accessibilityLabel={title}
      // Android would otherwise open `target="_blank"` links in a hidden window.
      setSupportMultipleWindows={false}
      source={{ uri: address }}
      onLoadEnd={onLoadEnd}
    />
  );
}
