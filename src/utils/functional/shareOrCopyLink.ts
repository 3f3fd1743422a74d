import { share } from '@/platform/share/share';
import type { ShareOptions } from '@/platform/share/types';
import { showToastEx } from '@/utils/showToastEx';

/** Opens the share sheet. Shows a toast if the link was copied instead or sharing failed. */
export async function shareOrCopyLink(
  link: string,
  failureText = 'Có lỗi xảy ra',
  options?: ShareOptions,
): Promise<void> {
  try {
    if ((await share(link, options)) === 'copied') {
      showToastEx('Đã sao chép liên kết');
    }
  } catch {
    showToastEx(failureText);
  }
}
