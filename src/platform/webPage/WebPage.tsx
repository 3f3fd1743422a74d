import { useState } from 'react';
import type * as Library from 'react-native-webview';

import type { WebPageProps } from './types';

/** The library itself opens the links that aren't listed, without asking. */
const ALL_LINKS = ['*'];
const isWebLink = (url: string) => /^(https?:\/\/|about:blank)/i.test(url);

/** An embedded web page. */
export function WebPage({
  address,
  title,
  cacheEnabled,
  onLoadEnd,
  onAddress,
  onOtherLink,
  renderError,
}: WebPageProps) {
  // Required lazily: the navigators import the screens that use it, but few users open them.
  const { WebView }: typeof Library = require('react-native-webview');
  // The view's own `reload` won't do after a failed form submission: Android refuses to repeat it, and nothing loads.
  const [attempt, setAttempt] = useState(0);
  return (
    <WebView
      key={attempt}
      accessibilityLabel={title}
      cacheEnabled={cacheEnabled}
      originWhitelist={ALL_LINKS}
      renderError={renderError && (() => renderError(() => setAttempt(attempt + 1)))}
      // Android would otherwise open `target="_blank"` links in a hidden window.
      setSupportMultipleWindows={false}
      source={{ uri: address }}
      // Without a handler the library logs the error with its address, which may hold a payment's token.
      onError={() => {}}
      onLoadEnd={onLoadEnd}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
      onShouldStartLoadWithRequest={({ url }) => {
        const isWeb = isWebLink(url);
        if (!isWeb) {
          onOtherLink(url);
        }
        return isWeb;
      }}
    />
  );
}
