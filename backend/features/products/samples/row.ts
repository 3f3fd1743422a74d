import type { SellingType } from '@/models/SellingType';

/** What only some items have. */
export interface Extras {
  /** New, it cost this many thousand dong. */
  was?: number;
  brand?: string;
  /** A shoe's, European. */
  size?: number;
  /** A bag's height, width and length. */
  cm?: [number, number, number];
  selling?: Exclude<SellingType, 'PRIVATE'>;
}

/**
 * One item: what its photos show (one thing, or one and another beside it), name, price in thousand dong,
 * condition from 1 (new) to 5 (very old), category, and the seller's words.
 */
export type Row = [
  things: string,
  name: string,
  price: number,
  condition: number,
  categoryId: number,
  description: string,
  extras?: Extras,
];

export const auction = { selling: 'BIDDING' } as const;
export const offers = { selling: 'PUBLIC_OFFER' } as const;
