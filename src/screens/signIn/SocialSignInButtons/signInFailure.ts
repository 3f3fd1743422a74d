import { SignInUnavailable } from '@/platform/socialSignIn/SignInUnavailable';

export const SIGN_IN_FAILED = 'Xảy ra lỗi khi đăng nhập. Vui lòng thử lại';

const TOKEN = /[\w.~+/=-]{40,}/g;

/** The provider's error as JSON, for support, with tokens redacted. */
export const asJson = ({ code, message }: { code?: unknown; message?: string }) =>
  JSON.stringify({ code, message: message?.replace(TOKEN, '…') });

/** Returns a `catch` handler that rethrows with a user-facing message. */
export const rethrowAs = (toText: (error: { code?: string; message?: string }) => string) => (error: Error) => {
  throw error instanceof SignInUnavailable ? error : new Error(toText(error));
};
