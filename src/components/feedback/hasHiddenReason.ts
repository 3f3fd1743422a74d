import {
  type ApiError,
  isConnectionLost,
  isSessionExpired,
  RefusalError,
  UNEXPLAINED_FAILURE,
} from '@/models/ApiError';

/** Whether the error has a message that `ShowError` leaves out. Only then is a popup worth covering that view. */
export const hasHiddenReason = (error: Partial<ApiError> | undefined): boolean =>
  !!error?.message &&
  error.message !== UNEXPLAINED_FAILURE &&
  !(error instanceof RefusalError) &&
  !isConnectionLost(error) &&
  !isSessionExpired(error);
