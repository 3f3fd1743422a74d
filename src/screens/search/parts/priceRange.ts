/*
 * Converts price ranges between the forms the search uses: typed text, presets in millions, bounds
 * in dong and the short label of a chip. Throughout, undefined means no bound, while 0 is a bound
 * like any other number.
 */
import type { PriceRange } from '@/models/ProductFilter';
import { formatMoneyNoVNDHaveSpace, numberToK } from '@/utils/formatting';

export const MILLION_DONG = 1_000_000;
const MAX_PRICE_DIGITS = 12;

/** In millions of dong. */
export interface PricePreset {
  from: number;
  to: number;
}

// An advertisement's conditions may hold anything in place of a price.
const isBound = (price: unknown): price is number => typeof price === 'number';
const shorten = (price: number) => String(numberToK(price, 1, null));

export const formatBound = (price?: number) => (isBound(price) ? formatMoneyNoVNDHaveSpace(price) : '');

/**
 * Keeps the digits only, so "2tr000000" gives 2,000,000. Text without digits gives undefined, but
 * "0" gives 0; digits past the twelfth are cut off.
 */
export function parseBound(text: string): number | undefined {
  const digits = text.replace(/\D/g, '').slice(0, MAX_PRICE_DIGITS);
  return digits ? Number(digits) : undefined;
}

export const rangeOfPreset = ({ from, to }: PricePreset): PriceRange => ({
  fromPrice: from * MILLION_DONG,
  toPrice: to * MILLION_DONG,
});

/**
 * Equal bounds aren't reversed, and neither is a range that lacks one of them.
 */
export const isReversed = ({ fromPrice, toPrice }: PriceRange) =>
  isBound(fromPrice) && isBound(toPrice) && toPrice < fromPrice;

/** Like `isReversed`, except that an upper bound of 0 doesn't count. */
export const exceedsUpperBound = (range: PriceRange) => !!range.toPrice && isReversed(range);

/** Undefined without bounds. */
export function priceLabel({ fromPrice, toPrice }: PriceRange): string | undefined {
  if (!isBound(fromPrice)) {
    return isBound(toPrice) ? `Dưới ${shorten(toPrice)}` : undefined;
  }
  if (!isBound(toPrice)) {
    return `Trên ${shorten(fromPrice)}`;
  }
  // Two bounds of 0 read as free, and two of 2,500,000 as the single price "2.5Tr".
  if (fromPrice === toPrice) {
    return fromPrice ? shorten(fromPrice) : 'Miễn phí';
  }
  return `${shorten(fromPrice)} - ${shorten(toPrice)}`;
}
