import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import type { NativeView } from '../harness/nativeViews';

const current = (): NativeView => screen.UNSAFE_root.find(({ type }: NativeView) => String(type) === 'RNCWebView');

/** The web view on the screen. It loads nothing by itself: a walk fetches the pages and reports what happened. */
export const webView = {
  address: (): string => current().props.newSource.uri,

  /** Differs once the view has been replaced, which loads its address anew. */
  instance: current,

  /** The page leads to `url`, by a press or by itself. */
  follow(url: string): void {
    current().props.onShouldStartLoadWithRequest({ nativeEvent: { url, lockIdentifier: 1 } });
  },

  /** Both platforms report a page when it starts to load and again when it has loaded. */
  arriveAt(url: string): void {
    const { onLoadingStart, onLoadingFinish } = current().props;
    onLoadingStart({ nativeEvent: { url } });
    onLoadingFinish({ nativeEvent: { url } });
  },

  /** The system ends the page's process to free memory, which leaves the view blank for good. */
  endProcess(): void {
    const { onContentProcessDidTerminate, onRenderProcessGone } = current().props;
    const report = Platform.OS === 'ios' ? onContentProcessDidTerminate : onRenderProcessGone;
    report({ nativeEvent: { url: '' } });
  },

  fail(): void {
    const nativeEvent = { url: webView.address(), code: -2, description: 'net::ERR_INTERNET_DISCONNECTED' };
    current().props.onLoadingError({ nativeEvent, persist() {}, isDefaultPrevented: () => false });
  },
};
