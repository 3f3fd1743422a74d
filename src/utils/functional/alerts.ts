import { type ApiError, isSessionExpired, UNEXPLAINED_FAILURE } from '@/models/ApiError';
import { alert } from '@/platform/alert/alert';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/** An alert with a single dismiss button. */
export const InfoAlert = (title: string, message?: string, buttonText = 'Đóng', onPress?: () => void): void =>
  alert(title, message, [{ text: buttonText, style: 'cancel', onPress }]);

/** Says why a request failed, as far as the backend told. If the session has expired, it offers to sign in again. */
export const alertFailure = (error?: Partial<ApiError>): void =>
  alert('Lỗi', error?.message || UNEXPLAINED_FAILURE, [
    { text: 'Đóng', style: 'cancel' },
    ...(isSessionExpired(error)
      ? [{ text: 'Đăng nhập lại', onPress: () => emitter.emit(AppEvents.SIGN_IN_AGAIN) }]
      : []),
  ]);

export const isAccountMissing = ({ code }: ApiError): boolean => code === 405;

/** `alertFailure` for requests that name an account, which may no longer exist. */
export const alertAccountFailure = (error: ApiError): void =>
  alertFailure(isAccountMissing(error) ? { message: 'Tài khoản không tồn tại' } : error);

/** A yes/no alert that calls `onPress` on yes. */
export const confirmAlert = (title: string, message: string, onPress: () => void, onRefuse?: () => void): void =>
  alert(title, message, [
    { text: 'Không', style: 'cancel', onPress: onRefuse },
    { text: 'Có', onPress },
  ]);
