import { BASE_URL } from '@/utils/settings';

export async function getInitialLink(): Promise<string | null> {
  return new URLSearchParams(window.location.search).get('link');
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
