import type { PlaceMapProps, Region } from './types';

/** Per degree of latitude, and approximately of longitude near the equator. */
export const METRES_PER_DEGREE = 111_195;
const MARGIN_FACTOR = 1.12;

/** Widens the region if it would clip the circle at its centre. */
export function fitRegionToCircle({ region, circle }: Pick<PlaceMapProps, 'region' | 'circle'>): Region {
  const minSpan = (2 * (circle?.radius ?? 0) * MARGIN_FACTOR) / METRES_PER_DEGREE;
  return { ...region, latSpan: Math.max(region.latSpan, minSpan), lngSpan: Math.max(region.lngSpan, minSpan) };
}
