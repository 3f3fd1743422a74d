import { DEFAULT_DISTANCE } from '@/models/Locale';

import { useCurrentLocale } from './useCurrentLocale';

/** How far around the district items are shown, in km. */
export function useCurrentDistance(): number {
  return useCurrentLocale()?.radius || DEFAULT_DISTANCE;
}
