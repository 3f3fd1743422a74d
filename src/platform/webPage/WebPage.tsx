import type * as Library from 'react-native-webview';

import type { WebPageProps } from './types';

/** A page of the web inside a screen. Links of other kinds, such as phone numbers, open the phone's own apps. */
export function WebPage({ address, title, onLoadEnd }: WebPageProps) {
  // Not before it is needed: the stacks name the screens that show pages, and few people open them.
  const { WebView }: typeof Library = require('react-native-webview');
  return (
    <WebView
      accessibilityLabel={title}
      // Android would open links made for a new window where nobody sees them.
      setSupportMultipleWindows={false}
      source={{ uri: address }}
      onLoadEnd={onLoadEnd}
    />
  );
}
