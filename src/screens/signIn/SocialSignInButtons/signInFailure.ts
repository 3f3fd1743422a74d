import { SignInUnavailable } from '@/platform/socialSignIn/SignInUnavailable';

export const SIGN_IN_FAILED = 'Xảy ra lỗi khi đăng nhập. Vui lòng thử lại';

const TOKEN = /[\w.~+/=-]{40,}/g;

/** What a service says of its failure, for whoever is asked for help. */
export const asJson = ({ code, message }: { code?: unknown; message?: string }) =>
  JSON.stringify({ code, message: message?.replace(TOKEN, '…') });

/** For a step's `catch`: fails with the text that the user gets to see. */
export const tell = (toText: (error: { code?: string; message?: string }) => string) => (error: Error) => {
  throw error instanceof SignInUnavailable ? error : new Error(toText(error));
};
