import { BASE_URL } from '@/platform/buildSettings/settings';

/** Browser tabs have no badge. */
export async function clearBadge(): Promise<void> {}

/** The desk page around the app lists its notifications. */
export async function clearNotifications(): Promise<void> {
  if (window.parent !== window) {
    window.parent.postMessage({ type: 'morvani/clearNotifications' }, BASE_URL);
  }
}
