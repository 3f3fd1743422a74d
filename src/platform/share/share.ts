import { Share } from 'react-native';

/** Offers a link to the phone's other apps. */
export async function share(link: string): Promise<'copied' | void> {
  await Share.share({ message: link });
}
