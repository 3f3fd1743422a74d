import { Linking } from 'react-native';

import { API_TIMEOUT, isShortLink } from '@/platform/buildSettings/settings';

/** The link that opened the app. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Hears of links that are opened while the app runs; returns its end. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** The link that a short one stands for, if any: its service leads there. */
export async function resolveShortLink(link: string): Promise<string | undefined> {
  // A phone would wait for ever, and keep the links that come later waiting.
  const { url } = await fetch(link, { signal: AbortSignal.timeout(API_TIMEOUT) });
  return isShortLink(url) ? undefined : url;
}
