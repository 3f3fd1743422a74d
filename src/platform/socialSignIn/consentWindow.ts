import { BASE_URL } from '@/platform/buildSettings/settings';

import { SignInUnavailable } from './SignInUnavailable';

/** What a service's page hands over once the person has agreed. */
export interface Consent {
  token: string;
  id: string;
  name: string;
  email: string;
  picture: string;
}

const LOOK_EVERY = 300;

/**
 * Asks on a service's page in a window of its own; answers nothing when the person refuses or closes it. To be called
 * within a press: browsers block other windows.
 */
export function askForConsent(service: 'apple' | 'facebook' | 'google'): Promise<Consent | undefined> {
  const query = new URLSearchParams({ app: window.location.origin });
  const page = window.open(`${BASE_URL}/consent/${service}?${query}`, service, 'popup,width=420,height=640');
  return new Promise((resolve, reject) => {
    if (!page) {
      reject(new SignInUnavailable('Trình duyệt đã chặn cửa sổ đăng nhập. Vui lòng cho phép rồi thử lại.'));
      return;
    }
    // Once the app is closed or loaded anew, nobody is there for the answer.
    const close = () => page.close();
    const end = () => {
      clearInterval(looking);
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
    // A window doesn't tell that it is closed.
    const looking = setInterval(() => {
      if (page.closed) {
        end();
        resolve(undefined);
      }
    }, LOOK_EVERY);
    window.addEventListener('message', onMessage);
    window.addEventListener('pagehide', close);
  });
}

/** A name as the services keep it: its first word, what stands between, and its last word. */
export function takeApart(name: string): [first?: string, middle?: string, last?: string] {
  const [first, ...others] = name.split(/\s+/);
  const last = others.pop();
  return [first, others.join(' '), last];
}
