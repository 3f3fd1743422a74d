import { API_TIMEOUT, BASE_URL } from '@/platform/buildSettings/settings';

/** Reads the link from the page URL and removes it, so that a reload doesn't open it again. */
export async function getInitialLink(): Promise<string | null> {
  const address = new URL(window.location.href);
  const link = address.searchParams.get('link');
  if (link !== null) {
    address.searchParams.delete('link');
    window.history.replaceState(window.history.state, '', address);
  }
  return link;
}

/** Links arrive as messages from the desk page that hosts the app's frame. */
export function onLink(listener: (url: string) => void): () => void {
  const onMessage = ({ origin, data }: MessageEvent) => {
    if (origin === BASE_URL && data?.type === 'morvani/link' && typeof data.url === 'string') {
      listener(data.url);
    }
  };
  window.addEventListener('message', onMessage);
  return () => window.removeEventListener('message', onMessage);
}

/** Resolves a short link, or returns undefined if it is unknown. */
export async function resolveShortLink(link: string): Promise<string | undefined> {
  const response = await fetch(`${BASE_URL}/links/resolve?link=${encodeURIComponent(link)}`, {
    signal: AbortSignal.timeout(API_TIMEOUT),
  });
  return ((await response.json()) as { link?: string }).link;
}
