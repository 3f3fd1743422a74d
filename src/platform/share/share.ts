import { Share } from 'react-native';

/** Opens the system share sheet for a link. */
export async function share(link: string): Promise<'copied' | void> {
  await Share.share({ message: link });
}
