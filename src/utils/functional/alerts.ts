import { type ApiError, UNEXPLAINED_FAILURE } from '@/models/ApiError';
import { alert } from '@/platform/alert/alert';

/** An alert with a single dismiss button. */
export const InfoAlert = (title: string, message?: string, buttonText = 'Đóng', onPress?: () => void): void =>
  alert(title, message, [{ text: buttonText, style: 'cancel', onPress }]);

/** Says why a request failed, as far as the backend told. */
export const alertFailure = (error?: Pick<ApiError, 'message'>): void =>
  InfoAlert('Lỗi', error?.message || UNEXPLAINED_FAILURE);

const NO_ACCOUNT = 405;

/** `alertFailure` for requests that name an account, which may no longer exist. */
export const alertAccountFailure = (error: ApiError): void =>
  alertFailure(error.code === NO_ACCOUNT ? { message: 'Tài khoản không tồn tại' } : error);

/** A yes/no alert that calls `onPress` on yes. */
export const confirmAlert = (title: string, message: string, onPress: () => void): void =>
  alert(title, message, [
    { text: 'Không', style: 'cancel' },
    { text: 'Có', onPress },
  ]);
