import { useState } from 'react';
import type * as Library from 'react-native-webview';

import type { WebPageProps } from './types';
import { useLinkFilter } from './useLinkFilter';

/** The library would open any other link without asking. */
const ALL_LINKS = ['*'];

/** An embedded web page. Non-web links, such as phone numbers, open in the system's apps. */
export function WebPage({ address, title, cacheEnabled, onLoadEnd, onAddress, renderError }: WebPageProps) {
  // Required lazily: the navigators import the screens that use it, but few users open them.
  const { WebView }: typeof Library = require('react-native-webview');
  const filterLink = useLinkFilter();
  // The view's own `reload` won't do after a failed form submission: Android refuses to repeat it, and nothing loads.
  const [attempt, setAttempt] = useState(0);
  return (
    <WebView
      key={attempt}
      accessibilityLabel={title}
      cacheEnabled={cacheEnabled}
      renderError={renderError && (() => renderError(() => setAttempt(attempt + 1)))}
      // Android would otherwise open `target="_blank"` links in a hidden window.
      setSupportMultipleWindows={false}
      originWhitelist={ALL_LINKS}
      onShouldStartLoadWithRequest={filterLink}
      source={{ uri: address }}
      // Without a handler the library logs the error with its address, which may hold a payment's token.
      onError={() => {}}
      onLoadEnd={onLoadEnd}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
    />
  );
}
