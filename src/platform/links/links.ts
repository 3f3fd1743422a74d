import { Linking } from 'react-native';

import { API_TIMEOUT, isShortLink } from '@/platform/buildSettings/settings';

/** The link that opened the app. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Subscribes to links opened while the app is running. Returns an unsubscribe function. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Resolves a short link by following its redirect. Returns undefined if it doesn't redirect. */
export async function resolveShortLink(link: string): Promise<string | undefined> {
  // Native fetch has no default timeout, so a hang would block later links.
  const { url } = await fetch(link, { signal: AbortSignal.timeout(API_TIMEOUT) });
  return isShortLink(url) ? undefined : url;
}
