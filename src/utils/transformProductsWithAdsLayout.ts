import {
  COMMUNITY_CARD_TYPES,
  type CommunityCardRecord,
  type FeedBlock,
  type FeedEntry,
  type FeedRecord,
} from '@/models/FeedBlock';

import { toProductFeedData } from './toProductFeedData';

/** A card of a kind that this version doesn't know has no item's fields. Its row shows nothing. */
function isCommunityCard(record: FeedRecord): record is CommunityCardRecord {
  const isKnown = (COMMUNITY_CARD_TYPES as readonly unknown[]).includes(record.type);
  return isKnown || (!!record.type && record.type !== 'ADS' && ('data' in record || !('id' in record)));
}

function toEntry(record: FeedRecord, extractId: string): FeedEntry {
  if (isCommunityCard(record)) {
    return { extractId, type: record.type, data: record.data };
  }
  return record.type === 'ADS'
    ? { extractId, type: 'ADS', data: record }
    : { extractId, data: toProductFeedData(record) };
}

/** Items, ads and cards have separate id ranges, so an id can repeat within a page. */
function toEntries(records: FeedRecord[], pageOffset: string): FeedEntry[] {
  const seenIds = new Set<number>();
  return records.map((record, index) => {
    const id = isCommunityCard(record) ? record.data?.id : record.id;
    const isRepeated = seenIds.has(id);
    seenIds.add(id);
    return toEntry(record, isRepeated ? `${id}_${pageOffset}_${index}` : `${id}_${pageOffset}`);
  });
}

/** The layout of a full-width entry; undefined for one that shares its row. */
function fullWidthLayout(entry: FeedEntry): FeedBlock['breakLayout'] {
  if (entry.type === 'ADS') {
    return entry.data.layoutFormat === '1:2' ? { layout: '2_HORIZONTAL', type: 'ADS' } : undefined;
  }
  return entry.type && { layout: '2_HORIZONTAL', type: 'SHORTCUT' };
}

const sharedLayout = (ad?: FeedEntry): Pick<FeedBlock, 'breakLayout'> =>
  ad?.type === 'ADS' && ad.data.layoutFormat === '1:1' ? { breakLayout: { layout: '1_ANY', type: 'ADS' } } : {};

/** Pairs entries in order. A full-width entry is placed ahead of an entry that is still unpaired. */
export function buildRows(entries: FeedEntry[], carried?: FeedBlock): FeedBlock[] {
  const rows: FeedBlock[] = [];
  let unpaired: FeedEntry | undefined;

  const addRow = (items: [FeedEntry, ...FeedEntry[]], layout: Omit<FeedBlock, 'id' | 'items'>) => {
    const { extractId } = items[0];
    rows.push({ id: extractId === carried?.id ? `${extractId}_new` : extractId, items, ...layout });
  };
  const place = (entry: FeedEntry) => {
    const breakLayout = fullWidthLayout(entry);
    if (breakLayout) {
      addRow([entry], { breakLayout });
    } else if (unpaired) {
      addRow([unpaired, entry], sharedLayout(unpaired.type ? unpaired : entry));
      unpaired = undefined;
    } else {
      unpaired = entry;
    }
  };

  carried?.items.filter(({ data }) => data?.id != null).forEach(place);
  entries.forEach(place);
  if (unpaired) {
    addRow([unpaired], { ...sharedLayout(unpaired), lostItems: 1 });
  }
  return rows;
}

/**
 * Lays out one page in rows. An unpaired entry ends the page in a row with `lostItems`: the list passes that row as
 * `lastBlock` with its next request, and drops it when the next page arrives.
 */
export function transformProductsWithAdsLayout(
  records: FeedRecord[] | undefined,
  lastBlock: FeedBlock | undefined,
  pageOffset: string,
): FeedBlock[] {
  const entries = toEntries(records ?? [], pageOffset);
  const rows = buildRows(entries, lastBlock?.lostItems ? lastBlock : undefined);
  const [lastRow, lastEntry] = [rows.at(-1), entries.at(-1)];
  // A trailing ad without a format is deferred: the next page starts with it. This works only for the last record. If
  // later entries moved ahead of the ad, it would be lost and they would repeat.
  const isDeferred = lastEntry?.type === 'ADS' && lastRow?.items[0] === lastEntry && !lastRow.breakLayout;
  return isDeferred ? rows.slice(0, -1) : rows;
}
