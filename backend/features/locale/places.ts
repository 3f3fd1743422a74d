import { distanceBeetween } from '@/utils/functional/distance';

import type { SavedDistrict } from './records';

export interface Place {
  lat: number;
  lng: number;
}

/** Straight-line distance in km. */
export const distanceBetween = (one: Place, other: Place): number =>
  distanceBeetween(one.lat, one.lng, other.lat, other.lng, 'K');

/** Parses coordinates from a query or a body; undefined unless both are present. */
export function placeOf({ lat, lng }: { lat?: unknown; lng?: unknown }): Place | undefined {
  const place = { lat: Number(lat), lng: Number(lng) };
  return place.lat && place.lng ? place : undefined;
}

/** How often a user has verified being in a district of theirs. */
export const verificationsOf = (saved?: SavedDistrict): number => saved?.verifications ?? Number(!!saved?.isVerified);
