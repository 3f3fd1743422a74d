import { useRef, useState } from 'react';
import type * as Library from 'react-native-webview';

import type { WebPageProps } from './types';
import { useLinkFilter } from './useLinkFilter';

/** The library would open any other link without asking. */
const ALL_LINKS = ['*'];

/** An embedded web page. Non-web links, such as phone numbers, open in the system's apps. */
export function WebPage({
  address,
  title,
  isPrivate = false,
  onLoadingChange,
  onAddress,
  onLost,
  renderError,
}: WebPageProps) {
  // Required lazily: the navigators import the screens that use it, but few users open them.
  const { WebView }: typeof Library = require('react-native-webview');
  const filterLink = useLinkFilter();
  // The view's own `reload` won't do after a failed form submission: Android refuses to repeat it, and nothing loads.
  const [attempt, setAttempt] = useState(0);
  /** Where `address` led to, after redirects. */
  const firstPage = useRef<string>(undefined);
  const hasGoneOn = useRef(false);

  const startOver = () => {
    firstPage.current = undefined;
    hasGoneOn.current = false;
    onLoadingChange(true);
    setAttempt(attempt + 1);
  };

  /** The system ends pages to free memory, mostly while another app is open. Their view then stays blank. */
  const handleProcessEnd = () => (onLost && hasGoneOn.current ? onLost() : startOver());

  return (
    <WebView
      key={attempt}
      accessibilityLabel={title}
      cacheEnabled={!isPrivate}
      incognito={isPrivate}
      renderError={renderError && (() => renderError(startOver))}
      // Android would otherwise open `target="_blank"` links in a hidden window.
      setSupportMultipleWindows={false}
      originWhitelist={ALL_LINKS}
      onShouldStartLoadWithRequest={filterLink}
      source={{ uri: address }}
      onContentProcessDidTerminate={handleProcessEnd}
      // Without a handler the library logs the error with its address, which may hold a payment's token.
      onError={() => {}}
      onLoad={({ nativeEvent }) => (firstPage.current ??= nativeEvent.url)}
      onLoadEnd={() => onLoadingChange(false)}
      onNavigationStateChange={({ url }) => {
        hasGoneOn.current ||= !!firstPage.current && url !== firstPage.current;
        onAddress?.(url);
      }}
      onRenderProcessGone={handleProcessEnd}
    />
  );
}
