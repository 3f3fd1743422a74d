/*
 * Decides which boost is running, orders items by it and counts how often they are shown. Counting
 * feeds back into the decision, since it raises the number that `runningBoostOf` compares with the
 * limit.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db, Person } from '../../core/db';
import type { Item } from '../products/records';

export const DAY_MS = 24 * 3600_000;
const VIETNAM_OFFSET_MS = 7 * 3600_000;
const IMPRESSIONS_PER_BOOST = 50;

/** The number of days since 1970, in Vietnam. */
export const dayOf = (date: Date) => Math.floor((date.getTime() + VIETNAM_OFFSET_MS) / DAY_MS);

/**
 * Without a boost, the comparison with `item.id` fails. Taking the item off sale only pauses its
 * boost, which keeps its count.
 */
export function runningBoostOf({ boosts }: Db, item: Item) {
  const boost = boosts.findLast(({ sellerId }) => sellerId === item.sellerId);
  const isRunning =
    boost?.itemId === item.id && boost.impressions < IMPRESSIONS_PER_BOOST && item.statusId === PRODUCT_STATUS.DANG_BAN;
  return isRunning ? boost : undefined;
}

/**
 * A `Set` keeps the first occurrence: with C boosted, A, B, C becomes C, A, B.
 */
export const boostedFirst = (db: Db, items: Item[]) => [
  ...new Set([...items.filter(item => runningBoostOf(db, item)), ...items]),
];

/** Records that the items were shown to `viewer`. A seller's own look doesn't count. */
export function countImpressions(db: Db, items: Item[], viewer?: Person): void {
  const today = dayOf(new Date());
  for (const item of items.filter(({ sellerId }) => sellerId !== viewer?.id)) {
    const daily = db.impressions.findLast(({ itemId, day }) => itemId === item.id && day === today);
    if (daily) daily.count += 1;
    else db.impressions.push({ itemId: item.id, day: today, count: 1 });
    // The impression that raises the count from 49 to 50 ends the boost.
    const boost = runningBoostOf(db, item);
    if (boost) boost.impressions += 1;
  }
}
