import { Linking } from 'react-native';

/** The link that opened the app. */
export const getInitialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Hears of links that are opened while the app runs; returns its end. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
