/*
 * Supplies the quick filters offered to the app and the predicate that the product list applies to
 * each item. An item must pass both the favourite categories and the selected quick filter.
 */
import { type QuickFilterOption, VOICE_FEED_CHIP_ID } from '@/models/QuickFilterOption';

import type { Db, Person } from '../../core/db';
import { categoryPath } from '../products/categoryPath';
import { priceOf } from '../products/itemRecord';
import type { Item } from '../products/records';

/**
 * An entry without a matches function doesn't restrict the feed. The price limit is exclusive:
 * 199,000 passes and 200,000 doesn't.
 */
export const quickFilters: (QuickFilterOption & { matches?: (item: Item, db: Db) => boolean })[] = [
  { id: VOICE_FEED_CHIP_ID, name: 'Nghe rao' },
  { id: 1, name: 'Dưới 200K', matches: (item, db) => priceOf(db, item) < 200_000 },
  { id: 2, name: 'Như mới', matches: ({ appendInfo }) => [1, 2].includes(Number(appendInfo.condition?.id)) },
  { id: 3, name: 'Đấu giá', matches: ({ sellingType }) => sellingType === 'BIDDING' },
  { id: 4, name: 'Được trả giá', matches: item => item.negotiable || item.sellingType === 'PUBLIC_OFFER' },
  { id: 5, name: 'Có giao hàng', matches: ({ appendInfo }) => !!appendInfo.ship?.some(({ id }) => id === 2) },
];

/** Returns the predicate for a user's home feed. Without favourite categories, every category matches. */
export function feedFilter(db: Db, viewer: Person | undefined, quickFilterId?: string) {
  // Falls back to an empty object, so an absent or unknown id disables the quick filter instead of
  // failing.
  const { matches } = quickFilters.find(({ id }) => String(id) === quickFilterId) ?? {};
  // Read once per call, so a predicate keeps using the favourites array it started with.
  const liked = viewer?.likeCateIds ?? [];
  const isLiked = ({ categoryId }: Item) => liked.includes(categoryPath(db.categories, categoryId)?.id ?? 0);
  return (item: Item) => (!liked.length || isLiked(item)) && (!matches || matches(item, db));
}
