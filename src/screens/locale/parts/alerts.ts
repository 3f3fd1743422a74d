import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert } from '@/utils/functional/explainFailure';

/** Takes the backend's error, if the position was found but no district for it. */
export const alertNoPosition = failureAlert('Xảy ra lỗi', 'Không thể lấy thông tin vị trí của bạn. Vui lòng thử lại!');

export const alertUnavailable = () =>
  InfoAlert('Cảnh báo', 'Tính năng Định vị vị trí trên thiết bị không khả dụng. Vui lòng kiểm tra lại thiết bị.');
