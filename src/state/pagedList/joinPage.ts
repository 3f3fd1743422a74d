import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { buildRows } from '@/utils/transformProductsWithAdsLayout';

export const entriesOf = (rows: FeedBlock[]): FeedEntry[] => rows.flatMap(({ items }) => items);

/**
 * Appends a page and drops the items already held: new posts push the last items of one page into the next.
 * Advertisements and cards may repeat on purpose.
 */
export function joinPage(held: FeedBlock[], page: FeedBlock[]): { rows: FeedBlock[]; duplicates: number } {
  // The page starts with the lone entry of the last row, so that row is replaced.
  const kept = held.at(-1)?.lostItems ? held.slice(0, -1) : held;
  const seen = new Set(entriesOf(kept).map(itemId));
  const entries = entriesOf(page);
  const fresh = entries.filter(entry => {
    const id = itemId(entry);
    return !id || (!seen.has(id) && seen.add(id));
  });
  const duplicates = entries.length - fresh.length;
  return { rows: [...kept, ...(duplicates ? buildRows(fresh) : page)], duplicates };
}

const itemId = ({ type, data }: FeedEntry) => (type ? undefined : data?.id);
