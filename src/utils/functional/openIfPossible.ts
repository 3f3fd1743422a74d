import { Linking } from 'react-native';

/** Hands an address to whatever on the phone opens its kind; false when nothing does. */
export async function openIfPossible(address: string): Promise<boolean> {
  const canOpen = await Linking.canOpenURL(address);
  if (canOpen) {
    await Linking.openURL(address);
  }
  return canOpen;
}
