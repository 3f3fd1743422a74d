import type { Position } from './types';

/** Where the desk page has put this phone. It says so in a cookie, which is the same on every port of the machine. */
export function deskPosition(): Position | undefined {
  const phone = new URLSearchParams(globalThis.location?.search).get('phone');
  const cookie = phone && document.cookie.split('; ').find(text => text.startsWith(`position${phone}=`));
  const [latitude, longitude] = cookie?.split('=')[1]?.split('_').map(Number) ?? [];
  return latitude && longitude ? { coords: { latitude, longitude } } : undefined;
}
