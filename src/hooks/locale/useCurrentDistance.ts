import { DEFAULT_DISTANCE } from '@/models/Locale';

import { useCurrentLocale } from './useCurrentLocale';

/** The current district's search radius, in km. */
export function useCurrentDistance(): number {
  return useCurrentLocale()?.radius || DEFAULT_DISTANCE;
}
