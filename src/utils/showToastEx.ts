export interface ToastOptions {
  duration?: 'short' | 'long' | 'untilHidden';
  position?: 'center' | 'bottom';
  shadow?: boolean;
  animation?: boolean;
  /** A second line, in bold. */
  boldLine?: string;
}

export interface Toast extends Required<Omit<ToastOptions, 'boldLine'>>, Pick<ToastOptions, 'boldLine'> {
  text: string;
  stage: 'entering' | 'shown' | 'leaving';
}

type ToastHost = (toast?: Toast) => void;

const DURATIONS_MS = { short: 2000, long: 3500 };
export const TOAST_FADE_MS = 200;

const hosts: ToastHost[] = [];
let current: Toast | undefined;
let timer: ReturnType<typeof setTimeout>;

function show(toast?: Toast): void {
  clearTimeout(timer);
  current = toast;
  hosts.at(-1)?.(toast);
}

/** Shows a toast, replacing the current one. */
export function showToastEx(text?: string, options?: ToastOptions): void {
  if (text) {
    show({
      text,
      duration: 'short',
      position: 'center',
      shadow: true,
      animation: true,
      ...options,
      stage: 'entering',
    });
    const duration = options?.duration ?? 'short';
    if (duration !== 'untilHidden') {
      timer = setTimeout(() => hideToast(), DURATIONS_MS[duration]);
    }
  }
}

/** Hides the toast, or only the one that says `text`. */
export function hideToast(text = current?.text): void {
  if (current?.text !== text) {
    return;
  }
  if (current?.animation) {
    show({ ...current, stage: 'leaving' });
    timer = setTimeout(show, TOAST_FADE_MS);
  } else {
    show();
  }
}

/** Registers a host and returns a function that removes it. Only the last one added renders, since it is on top. */
export function addToastHost(host: ToastHost): () => void {
  // The user has already seen the toast enter on another host.
  const showOnTopHost = () => hosts.at(-1)?.(current?.stage === 'entering' ? { ...current, stage: 'shown' } : current);
  hosts.at(-1)?.();
  hosts.push(host);
  showOnTopHost();
  return () => {
    hosts.splice(hosts.indexOf(host), 1);
    if (hosts.length) {
      showOnTopHost();
    } else {
      show();
    }
  };
}
