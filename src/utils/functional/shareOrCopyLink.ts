import { share } from '@/platform/share/share';
import { showToastEx } from '@/utils/showToastEx';

/** Opens the share sheet. Shows a toast if the link was copied instead or sharing failed. */
export async function shareOrCopyLink(link: string, failureText = 'Có lỗi xảy ra'): Promise<void> {
  try {
    if ((await share(link)) === 'copied') {
      showToastEx('Đã sao chép liên kết');
    }
  } catch {
    showToastEx(failureText);
  }
}
