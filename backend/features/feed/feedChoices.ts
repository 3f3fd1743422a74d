/*
 * Defines the quick filters and combines the selected one with the viewer's favourite categories
 * into a single item predicate.
 */
import { type QuickFilterOption, VOICE_FEED_CHIP_ID } from '@/models/QuickFilterOption';

import type { Db, Person } from '../../core/db';
import { categoryPath } from '../products/categoryPath';
import { priceOf } from '../products/itemRecord';
import type { Item } from '../products/records';

/**
 * An entry without fits, like the voice chip, lets every item through.
 */
export const quickFilters: (QuickFilterOption & { fits?: (item: Item, db: Db) => boolean })[] = [
  { id: VOICE_FEED_CHIP_ID, name: 'Nghe rao' },
  { id: 1, name: 'Dưới 200K', fits: (item, db) => priceOf(db, item) < 200_000 },
  { id: 2, name: 'Như mới', fits: ({ appendInfo }) => [1, 2].includes(Number(appendInfo.condition?.id)) },
  { id: 3, name: 'Đấu giá', fits: ({ sellingType }) => sellingType === 'BIDDING' },
  { id: 4, name: 'Được trả giá', fits: item => item.negotiable || item.sellingType === 'PUBLIC_OFFER' },
  { id: 5, name: 'Có giao hàng', fits: ({ appendInfo }) => !!appendInfo.ship?.some(({ id }) => id === 2) },
];

/** Whether an item belongs in a person's home feed: without favourite categories, all of them do. */
export function fitsChoices(db: Db, viewer: Person | undefined, quickFilterId?: string) {
  // Ids are compared as strings because the selected id arrives as one. A missing or unknown id
  // finds nothing, so no quick filter applies.
  const { fits } = quickFilters.find(({ id }) => String(id) === quickFilterId) ?? {};
  const liked = viewer?.likeCateIds ?? [];
  // Favourites are top-level ids, so the item's own category is first traced to its top.
  const isLiked = ({ categoryId }: Item) => liked.includes(categoryPath(db.categories, categoryId)?.id ?? 0);
  return (item: Item) => (!liked.length || isLiked(item)) && (!fits || fits(item, db));
}
