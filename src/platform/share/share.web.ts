import { setStringAsync } from 'expo-clipboard';

import { showToastEx } from '@/utils/showToastEx';

/** Few browsers on a desk have a share sheet; the others put the link on the clipboard. */
export async function share(link: string): Promise<void> {
  try {
    await navigator.share({ text: link });
  } catch (error) {
    const isDismissed = (error as Error).name === 'AbortError';
    if (!isDismissed) {
      showToastEx((await setStringAsync(link)) ? 'Đã sao chép liên kết' : 'Có lỗi xảy ra');
    }
  }
}
