export interface ToastOptions {
  duration?: 'short' | 'long';
  position?: 'center' | 'bottom';
  shadow?: boolean;
  animation?: boolean;
}

export interface Toast extends Required<ToastOptions> {
  text: string;
  stage: 'entering' | 'shown' | 'leaving';
}

type ToastHost = (toast?: Toast) => void;

const DURATIONS = { short: 2000, long: 3500 };
export const TOAST_FADE_MS = 200;

const hosts: ToastHost[] = [];
let current: Toast | undefined;
let changing: ReturnType<typeof setTimeout>;

function show(toast?: Toast): void {
  clearTimeout(changing);
  current = toast;
  hosts.at(-1)?.(toast);
}

/** Shows a short message over whatever is on screen; a new one takes the place of the last. */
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
    changing = setTimeout(hideToast, DURATIONS[options?.duration ?? 'short']);
  }
}

export function hideToast(): void {
  if (current?.animation) {
    show({ ...current, stage: 'leaving' });
    changing = setTimeout(show, TOAST_FADE_MS);
  } else {
    show();
  }
}

/** The host that came last draws the messages, as it lies over the others; once it has gone, the one before goes on. */
export function addToastHost(host: ToastHost): () => void {
  const handOver = () =>
    hosts.at(-1)?.(current && { ...current, stage: current.stage === 'entering' ? 'shown' : current.stage });
  hosts.at(-1)?.();
  hosts.push(host);
  handOver();
  return () => {
    hosts.splice(hosts.indexOf(host), 1);
    if (hosts.length) {
      handOver();
    } else {
      show();
    }
  };
}
