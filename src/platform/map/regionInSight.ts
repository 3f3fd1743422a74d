import type { PlaceMapProps, Region } from './types';

/** Of latitude; near the equator of longitude too. */
export const METRES_PER_DEGREE = 111_195;
const MARGIN = 1.12;

/** The region, widened where it would cut off the circle around its middle. */
export function regionInSight({ region, circle }: Pick<PlaceMapProps, 'region' | 'circle'>): Region {
  const least = (2 * (circle?.radius ?? 0) * MARGIN) / METRES_PER_DEGREE;
  return { ...region, latSpan: Math.max(region.latSpan, least), lngSpan: Math.max(region.lngSpan, least) };
}
