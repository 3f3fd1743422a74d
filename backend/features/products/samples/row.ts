import type { SellingType } from '@/models/SellingType';

interface Extras {
  /** The price when new, in thousands of dong. */
  was?: number;
  brand?: string;
  /** European shoe size. */
  size?: number;
  /** A bag's height, width and length. */
  cm?: [number, number, number];
  selling?: Exclude<SellingType, 'PRIVATE'>;
}

/**
 * One item: the one or two emojis in its photos, name, price in thousands of dong, condition from 1 (new) to 5 (very
 * old), category and description.
 */
export type Row = [
  emojis: string,
  name: string,
  price: number,
  condition: number,
  categoryId: number,
  description: string,
  extras?: Extras,
];

export const auction = { selling: 'BIDDING' } as const;
export const offers = { selling: 'PUBLIC_OFFER' } as const;
