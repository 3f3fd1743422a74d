import { API_TIMEOUT, BASE_URL } from '@/platform/buildSettings/settings';

/** The link in the page's address; it leaves the address, so that it isn't followed again when the page reloads. */
export async function getInitialLink(): Promise<string | null> {
  const address = new URL(window.location.href);
  const link = address.searchParams.get('link');
  if (link !== null) {
    address.searchParams.delete('link');
    window.history.replaceState(window.history.state, '', address);
  }
  return link;
}

/** Links reach the running app from the page around its frame, which the backend serves. */
export function onLink(listener: (url: string) => void): () => void {
  const onMessage = ({ origin, data }: MessageEvent) => {
    if (origin === BASE_URL && data?.type === 'morvani/link' && typeof data.url === 'string') {
      listener(data.url);
    }
  };
  window.addEventListener('message', onMessage);
  return () => window.removeEventListener('message', onMessage);
}

/** The link that a short one stands for, if any. */
export async function resolveShortLink(link: string): Promise<string | undefined> {
  const answer = await fetch(`${BASE_URL}/links/resolve?link=${encodeURIComponent(link)}`, {
    signal: AbortSignal.timeout(API_TIMEOUT),
  });
  return ((await answer.json()) as { link?: string }).link;
}
