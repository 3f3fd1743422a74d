import { isConnectionLost, NO_INTERNET } from '@/models/ApiError';
import { showToastEx, type ToastOptions } from '@/utils/showToastEx';

import { InfoAlert } from './alerts';

/** What a fixed text about a failure leaves out. The backend's own reason isn't shown beside such a text. */
const causeOf = (error: unknown) => (isConnectionLost(error) ? NO_INTERNET : undefined);

export const withCause = (text: string, error: unknown): string => [text, causeOf(error)].filter(Boolean).join('\n');

/** Returns a handler that shows a toast with this text, and below it the cause if the connection was lost. */
export const failureToast =
  (text: string, options?: ToastOptions) =>
  (error?: unknown): void =>
    showToastEx(text, { ...options, boldLine: causeOf(error) });

/** Like `failureToast`, but with an alert. */
export const failureAlert =
  (title: string, message = '', buttonText?: string, onPress?: () => void) =>
  (error?: unknown): void =>
    InfoAlert(title, withCause(message, error) || undefined, buttonText, onPress);
