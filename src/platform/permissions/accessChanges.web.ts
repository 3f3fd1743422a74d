import { BASE_URL } from '@/platform/buildSettings/settings';

/**
 * Tells when access to the position has changed, or the desk page has moved the phone: a browser's settings open over
 * the page, which never goes to the background for them.
 */
export function onAccessChange(listener: () => void): () => void {
  const stop = new AbortController();
  const { signal } = stop;
  navigator.permissions
    ?.query({ name: 'geolocation' })
    .then(access => access.addEventListener('change', () => listener(), { signal }))
    .catch(() => undefined);
  window.addEventListener(
    'message',
    ({ origin, data }) => origin === BASE_URL && data?.type === 'morvani/position' && listener(),
    { signal },
  );
  return () => stop.abort();
}
