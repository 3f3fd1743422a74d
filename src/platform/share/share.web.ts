import { setStringAsync } from 'expo-clipboard';

import type { ShareOptions } from './types';

/** Falls back to the clipboard, since few desktop browsers have a share sheet. */
export async function share(text: string, { title }: ShareOptions = {}): Promise<'copied' | void> {
  try {
    await navigator.share({ text, title });
  } catch (error) {
    if ((error as Error).name === 'AbortError') {
      return;
    }
    if (await setStringAsync(text)) {
      return 'copied';
    }
    throw error;
  }
}
