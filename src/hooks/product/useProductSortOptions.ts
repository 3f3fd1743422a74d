import { useIsVerifyLocale } from '@/hooks/locale/useIsVerifyLocale';
import { SORT_COLLECTIONS, type SortOption } from '@/models/SortOption';

const { NEWEST, NEAREST, PRICE_LOW_TO_HIGH } = SORT_COLLECTIONS;
const ALL = [NEWEST, NEAREST, PRICE_LOW_TO_HIGH];
const WITHOUT_DISTANCE = [NEWEST, PRICE_LOW_TO_HIGH];

/** The orders to offer: distances are for those who have shown that they live in the district. */
export function useProductSortOptions(): SortOption[] {
  return useIsVerifyLocale() ? ALL : WITHOUT_DISTANCE;
}
