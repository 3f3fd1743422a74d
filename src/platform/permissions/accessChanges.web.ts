import { BASE_URL } from '@/platform/buildSettings/settings';

/**
 * Fires when the location permission changes or the desk page moves the phone. Needed because browser settings open
 * without backgrounding the page.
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
