import { useIsVerifyLocale } from '@/hooks/locale/useIsVerifyLocale';
import { SORT_COLLECTIONS, type SortOption } from '@/models/SortOption';

const { NEWEST, NEAREST, PRICE_LOW_TO_HIGH } = SORT_COLLECTIONS;
const ALL = [NEWEST, NEAREST, PRICE_LOW_TO_HIGH];
const WITHOUT_DISTANCE = [NEWEST, PRICE_LOW_TO_HIGH];

/** Sorting by distance is offered only when the district is verified. */
export function useProductSortOptions(): SortOption[] {
  return useIsVerifyLocale() ? ALL : WITHOUT_DISTANCE;
}
