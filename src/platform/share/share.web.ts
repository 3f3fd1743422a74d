import { setStringAsync } from 'expo-clipboard';

/** Falls back to the clipboard, since few desktop browsers have a share sheet. */
export async function share(link: string): Promise<'copied' | void> {
  try {
    await navigator.share({ text: link });
  } catch (error) {
    if ((error as Error).name === 'AbortError') {
      return;
    }
    if (await setStringAsync(link)) {
      return 'copied';
    }
    throw error;
  }
}
