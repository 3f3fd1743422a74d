import { emitter } from './emitter';

export interface ToastOptions {
  duration?: 'short' | 'long';
  position?: 'center' | 'bottom';
  shadow?: boolean;
  animation?: boolean;
}

export interface Toast extends Required<ToastOptions> {
  text: string;
}

export const SHOW_TOAST = '@toast/SHOW';

/** Shows a short message over whatever is on screen. */
export function showToastEx(text?: string, options?: ToastOptions): void {
  if (text) {
    const toast: Toast = { text, duration: 'short', position: 'center', shadow: true, animation: true, ...options };
    emitter.emit(SHOW_TOAST, toast);
  }
}
