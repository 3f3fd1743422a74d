import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import { formRows } from '@/utils/transformProductsWithAdsLayout';

export const entriesOf = (rows: FeedBlock[]): FeedEntry[] => rows.flatMap(({ items }) => items);

/**
 * Puts a page under the rows held, and counts the items that it brought a second time: what is posted while somebody
 * reads on pushes a page's last items into the next. Advertisements and cards may come again on purpose.
 */
export function joinPage(held: FeedBlock[], page: FeedBlock[]): { rows: FeedBlock[]; repeats: number } {
  // The page begins with the entry that still waited for a partner.
  const kept = held.at(-1)?.lostItems ? held.slice(0, -1) : held;
  const seen = new Set(entriesOf(kept).map(itemId));
  const entries = entriesOf(page);
  const fresh = entries.filter(entry => {
    const id = itemId(entry);
    return !id || (!seen.has(id) && seen.add(id));
  });
  const repeats = entries.length - fresh.length;
  return { rows: [...kept, ...(repeats ? formRows(fresh) : page)], repeats };
}

const itemId = ({ type, data }: FeedEntry) => (type ? undefined : data?.id);
