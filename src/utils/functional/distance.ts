/**
 * Computes the great-circle distance on a sphere: the angle between the two points, in degrees,
 * times the miles in a degree, times the factor of the unit.
 */
const MILES_PER_DEGREE = 60 * 1.1515;
const UNITS = { M: 1, K: 1.609344, N: 0.8684 };
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in miles, kilometres ("K") or nautical miles ("N"). */
export function distanceBeetween(
  lat1: number,
  lon1: number,
  lat2: number,
  lon2: number,
  unit: keyof typeof UNITS = 'M',
): number {
  if (lat1 === lat2 && lon1 === lon2) {
    return 0;
  }
  const cosine =
    Math.sin(radians(lat1)) * Math.sin(radians(lat2)) +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.cos(radians(lon1 - lon2));
  // Rounding can lift the cosine of two very close points just above 1, where `acos` would return
  // NaN.
  const degrees = (Math.acos(Math.min(1, cosine)) * 180) / Math.PI;
  return degrees * MILES_PER_DEGREE * UNITS[unit];
}
