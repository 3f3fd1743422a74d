import { Share } from 'react-native';

import type { ShareOptions } from './types';

/** Opens the system share sheet for a link, or for a text that may hold one. */
export async function share(text: string, { title, dialogTitle }: ShareOptions = {}): Promise<'copied' | void> {
  await Share.share({ message: text, title }, { dialogTitle });
}
