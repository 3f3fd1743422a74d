import type { PriceRange, ProductFilter } from '@/models/ProductFilter';
import { isDeepEqual } from '@/utils/isDeepEqual';

import { exceedsUpperBound, MILLION_DONG, parseBound } from '../parts/priceRange';

/** Picking the chosen value again removes it. */
export const toggled = <Option extends { id: number }>(picked: Option, chosen?: { id: number }) =>
  Number(picked.id) === Number(chosen?.id) ? undefined : picked;

/** The upper bound moves out of a lower bound's way. */
export function withTypedLowerBound({ toPrice }: PriceRange, text: string): PriceRange {
  const fromPrice = parseBound(text);
  return fromPrice && exceedsUpperBound({ fromPrice, toPrice })
    ? { fromPrice, toPrice: fromPrice + MILLION_DONG }
    : { fromPrice, toPrice };
}

// JSON drops the fields that were set and then cleared again.
const comparable = (filter: ProductFilter): unknown =>
  JSON.parse(JSON.stringify({ ...filter, appendInfo: filter.appendInfo ?? {}, order: filter.order?.key }));

export const isSameFilter = (one: ProductFilter, other: ProductFilter) =>
  isDeepEqual(comparable(one), comparable(other));
