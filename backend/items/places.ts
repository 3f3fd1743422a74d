export interface Place {
  lat: number;
  lng: number;
}

const EARTH_RADIUS = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** In km, through the air. */
export function distanceBetween(one: Place, other: Place): number {
  const height = Math.sin(radians(other.lat - one.lat) / 2) ** 2;
  const width = Math.sin(radians(other.lng - one.lng) / 2) ** 2;
  const share = height + Math.cos(radians(one.lat)) * Math.cos(radians(other.lat)) * width;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(share));
}

/** The place that a call names, as texts of a query or numbers of a body; nothing without both of its parts. */
export function placeOf({ lat, lng }: { lat?: unknown; lng?: unknown }): Place | undefined {
  const place = { lat: Number(lat), lng: Number(lng) };
  return place.lat && place.lng ? place : undefined;
}
