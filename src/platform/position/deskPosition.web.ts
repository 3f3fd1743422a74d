import type { Position } from './types';

/** The position that the desk page set for this phone. It uses a cookie because cookies are shared across ports. */
export function deskPosition(): Position | undefined {
  const phone = new URLSearchParams(globalThis.location?.search).get('phone');
  const cookie = phone && document.cookie.split('; ').find(text => text.startsWith(`position${phone}=`));
  const [latitude, longitude] = cookie?.split('=')[1]?.split('_').map(Number) ?? [];
  return latitude && longitude ? { coords: { latitude, longitude } } : undefined;
}
