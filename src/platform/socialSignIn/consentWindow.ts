import { BASE_URL } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';

/** The data that a provider's page returns after the user consents. */
export interface Consent {
  token: string;
  id: string;
  name: string;
  email: string;
  picture: string;
}

const CLOSED_POLL_MS = 300;

/**
 * Opens the provider's consent page in a popup. Resolves to undefined if the user declines or closes it. Call it from a
 * press handler, or the browser blocks the popup.
 */
export function askForConsent(service: 'apple' | 'facebook' | 'google'): Promise<Consent | undefined> {
  const query = new URLSearchParams({ app: window.location.origin });
  const page = window.open(`${BASE_URL}/consent/${service}?${query}`, service, 'popup,width=420,height=640');
  return new Promise((resolve, reject) => {
    if (!page) {
      reject(new SignInUnavailable('Trình duyệt đã chặn cửa sổ đăng nhập. Vui lòng cho phép rồi thử lại.'));
      return;
    }
    // Closes the popup when the app unloads, since nothing would receive its result.
    const close = () => page.close();
    const end = () => {
      clearInterval(pollTimer);
      window.removeEventListener('message', onMessage);
      window.removeEventListener('pagehide', close);
    };
    const onMessage = ({ source, origin, data }: MessageEvent) => {
      if (source !== page || origin !== BASE_URL || data?.type !== 'morvani/consent') {
        return;
      }
      end();
      close();
      if (data.error) {
        reject(new Error(data.error));
      } else {
        resolve(data.consent);
      }
    };
    // Popups have no close event, so this polls.
    const pollTimer = setInterval(() => {
      if (page.closed) {
        end();
        resolve(undefined);
      }
    }, CLOSED_POLL_MS);
    window.addEventListener('message', onMessage);
    window.addEventListener('pagehide', close);
  });
}

/** Splits a name into its first word, middle words and last word. */
export function splitName(name: string): [first?: string, middle?: string, last?: string] {
  const [first, ...others] = name.split(/\s+/);
  const last = others.pop();
  return [first, others.join(' '), last];
}
