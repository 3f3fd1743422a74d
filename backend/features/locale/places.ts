import { distanceBeetween } from '@/utils/functional/distance';

export interface Place {
  lat: number;
  lng: number;
}

/** In km, through the air. */
export const distanceBetween = (one: Place, other: Place): number =>
  distanceBeetween(one.lat, one.lng, other.lat, other.lng, 'K');

/** The place that a call names, as texts of a query or numbers of a body; nothing without both of its parts. */
export function placeOf({ lat, lng }: { lat?: unknown; lng?: unknown }): Place | undefined {
  const place = { lat: Number(lat), lng: Number(lng) };
  return place.lat && place.lng ? place : undefined;
}
