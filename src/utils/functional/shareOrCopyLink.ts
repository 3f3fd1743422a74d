import { share } from '@/platform/share/share';
import { showToastEx } from '@/utils/showToastEx';

/** Opens the share sheet, and tells the user when the link was copied instead or could not be shared. */
export async function shareOrCopyLink(link: string): Promise<void> {
  try {
    if ((await share(link)) === 'copied') {
      showToastEx('Đã sao chép liên kết');
    }
  } catch {
    showToastEx('Có lỗi xảy ra');
  }
}
