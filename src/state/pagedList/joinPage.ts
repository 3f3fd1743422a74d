import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { buildRows } from '@/utils/transformProductsWithAdsLayout';

export const entriesOf = (rows: FeedBlock[]): FeedEntry[] => rows.flatMap(({ items }) => items);

/**
 * Appends a page and drops duplicate items, which occur when new posts push items into the next page. Ads and cards may
 * repeat on purpose.
 */
export function joinPage(loaded: FeedBlock[], page: FeedBlock[]): { rows: FeedBlock[]; duplicates: number } {
  // The page starts with the last row's unpaired entry, so that row is replaced.
  const kept = loaded.at(-1)?.lostItems ? loaded.slice(0, -1) : loaded;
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
