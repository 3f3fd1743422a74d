import { setStringAsync } from 'expo-clipboard';

/** Few desktop browsers have a share sheet; the others put the link on the clipboard. */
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
