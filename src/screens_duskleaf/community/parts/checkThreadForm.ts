import { InfoAlert } from '@/utils/functional/alerts';
import { showToastEx } from '@/utils/showToastEx';

import type { ThreadFormPhoto } from './useThreadPhotos';

/** Whether a thread can be sent. Otherwise it tells the user what is missing. */
export function checkThreadForm(description: string | undefined, photos: ThreadFormPhoto[]): boolean {
  if (!description && !photos.length) {
    InfoAlert('Vui lòng nhập thông tin gồm ảnh hoặc nội dung.');
  } else if (photos.some(({ status }) => status === 'FAILURE')) {
    InfoAlert('Có ảnh bị lỗi. Vui lòng xoá và tải lại');
  } else if (photos.some(({ status }) => !status)) {
    showToastEx('Vui lòng chờ tải ảnh hoàn tất trước khi Đăng bài');
  } else {
    return true;
  }
  return false;
}
