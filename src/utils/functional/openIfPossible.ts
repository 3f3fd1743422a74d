import { Linking } from 'react-native';

/** Opens a URL in the app that handles it; resolves with false if there is none. */
export async function openIfPossible(url: string): Promise<boolean> {
  const canOpen = await Linking.canOpenURL(url);
  if (canOpen) {
    await Linking.openURL(url);
  }
  return canOpen;
}
