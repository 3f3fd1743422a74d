/** The error of every failed request. `message` can be shown to the user. */
export class ApiError extends Error {
  readonly status: number;
  readonly code?: number | string;
  readonly data?: unknown;

  constructor(status: number, message?: string, code?: number | string, data?: unknown) {
    super(message ?? '');
    this.name = 'ApiError';
    this.status = status;
    this.code = code;
    this.data = data;
  }
}

/** An error code inside an HTTP success. It has status 400, so screens treat it like any other rejected request. */
export class RefusalError extends ApiError {
  constructor(message?: string, code?: number | string, data?: unknown) {
    super(400, message, code, data);
  }
}

export const NO_INTERNET = 'Lỗi internet, vui lòng kiểm tra kết nối';

/** For a failure that the backend didn't explain. */
export const UNEXPLAINED_FAILURE = 'Xảy ra lỗi. Vui lòng thử lại';

export const SESSION_EXPIRED_TEXT = 'Phiên đăng nhập đã hết hạn.';

/** Whether the backend rejected the request. After any other error it may have carried it out. */
export const isRejected = ({ status }: ApiError): boolean => status >= 400 && status < 500;

/** No response arrived, so the backend may have carried the request out all the same. */
export const isConnectionLost = (error: unknown): boolean =>
  [600, 601].includes((error as ApiError | undefined)?.status ?? 0);

/** The app has stopped waiting, but the backend may not have finished. */
export const isTimedOut = ({ code }: ApiError): boolean => code === 'ECONNABORTED';

/** Whether the record that was asked for doesn't exist, or no longer. */
export const isNotFound = (error: ApiError): boolean =>
  error.status === 404 || Number(error.code) === 404 || isGroupGone(error);

/** The backend has a code of its own for a group that no longer exists, also inside an HTTP success. */
export const isGroupGone = ({ code }: ApiError): boolean => Number(code) === 559;

export const isSessionExpired = (error: unknown): boolean => (error as ApiError | undefined)?.status === 401;
