import {
  COMMUNITY_CARD_TYPES,
  type CommunityCardRecord,
  type FeedBlock,
  type FeedEntry,
  type FeedRecord,
} from '@/models/FeedBlock';

import { toProductFeedData } from './toProductFeedData';

const isCommunityCard = (record: FeedRecord): record is CommunityCardRecord =>
  !!record.type && (COMMUNITY_CARD_TYPES as readonly string[]).includes(record.type);

function toEntry(record: FeedRecord, extractId: string): FeedEntry {
  if (isCommunityCard(record)) {
    return { extractId, type: record.type, data: record.data };
  }
  return record.type === 'ADS'
    ? { extractId, type: 'ADS', data: record }
    : { extractId, data: toProductFeedData(record) };
}

/** Items, advertisements and cards count their ids apart, so that two of one page may have the same. */
function wrap(records: FeedRecord[], pageOffset: string): FeedEntry[] {
  const taken = new Set<number>();
  return records.map((record, index) => {
    const id = isCommunityCard(record) ? record.data?.id : record.id;
    const isRepeated = taken.has(id);
    taken.add(id);
    return toEntry(record, isRepeated ? `${id}_${pageOffset}_${index}` : `${id}_${pageOffset}`);
  });
}

/** How an entry is drawn that takes the full width alone; nothing for one that shares its row. */
function fullWidthLayout(entry: FeedEntry): FeedBlock['breakLayout'] {
  if (entry.type === 'ADS') {
    return entry.data.layoutFormat === '1:2' ? { layout: '2_HORIZONTAL', type: 'ADS' } : undefined;
  }
  return entry.type && { layout: '2_HORIZONTAL', type: 'SHORTCUT' };
}

const sharedLayout = (ad?: FeedEntry): Pick<FeedBlock, 'breakLayout'> =>
  ad?.type === 'ADS' && ad.data.layoutFormat === '1:1' ? { breakLayout: { layout: '1_ANY', type: 'ADS' } } : {};

/** Pairs entries off in their order; one that takes the full width overtakes one that waits for a partner. */
export function buildRows(entries: FeedEntry[], carried?: FeedBlock): FeedBlock[] {
  const rows: FeedBlock[] = [];
  let waiting: FeedEntry | undefined;

  const addRow = (items: [FeedEntry, ...FeedEntry[]], layout: Omit<FeedBlock, 'id' | 'items'>) => {
    const { extractId } = items[0];
    rows.push({ id: extractId === carried?.id ? `${extractId}_new` : extractId, items, ...layout });
  };
  const place = (entry: FeedEntry) => {
    const breakLayout = fullWidthLayout(entry);
    if (breakLayout) {
      addRow([entry], { breakLayout });
    } else if (waiting) {
      addRow([waiting, entry], sharedLayout(waiting.type ? waiting : entry));
      waiting = undefined;
    } else {
      waiting = entry;
    }
  };

  carried?.items.filter(({ data }) => data?.id != null).forEach(place);
  entries.forEach(place);
  if (waiting) {
    addRow([waiting], { ...sharedLayout(waiting), lostItems: 1 });
  }
  return rows;
}

/**
 * Lays out one page of a list in rows. An entry without a partner ends the page in a row with `lostItems`: the list
 * hands that row back as `lastBlock` with its next page, and drops it when the page arrives.
 */
export function transformProductsWithAdsLayout(
  records: FeedRecord[] | undefined,
  lastBlock: FeedBlock | undefined,
  pageOffset: string,
): FeedBlock[] {
  const entries = wrap(records ?? [], pageOffset);
  const rows = buildRows(entries, lastBlock?.lostItems ? lastBlock : undefined);
  const [lastRow, lastEntry] = [rows.at(-1), entries.at(-1)];
  // An advertisement without a format is left out at the end of a page: the next page starts with it. That holds
  // only while it is the last record; one that others have overtaken would be lost, and they would come twice.
  const isLeftOut = lastEntry?.type === 'ADS' && lastRow?.items[0] === lastEntry && !lastRow.breakLayout;
  return isLeftOut ? rows.slice(0, -1) : rows;
}
