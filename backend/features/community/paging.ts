import type { Pageable } from '@/models/ResponseEnvelope';

interface Paging {
  limit?: string;
  offset?: string;
  loadType?: string;
}

export interface AnchoredPage<Entry> {
  entries: Entry[];
  /** How many entries are newer than the newest of this page. */
  newerNumber: number;
  pageable: Pageable;
}

const MAX_LIMIT = 100;

/**
 * Pages through `entries`, which are newest first, from the entry with the id `anchorId`. "OLDER" counts the anchor as
 * offset 0. "NEWER" leaves it out and returns the oldest entry first. The anchor may have been deleted meanwhile.
 */
export function pageFrom<Entry extends { id: number }>(
  entries: Entry[],
  { limit: limitText, offset: offsetText, loadType }: Paging,
  anchorId?: number,
): AnchoredPage<Entry> {
  const limit = Math.max(1, Math.min(MAX_LIMIT, Number(limitText) || 10));
  const offset = Math.max(0, Number(offsetText) || 0);
  const newer = anchorId ? entries.filter(({ id }) => id > anchorId) : [];
  if (loadType === 'NEWER') {
    const remaining = newer.reverse().slice(offset);
    const newerNumber = Math.max(0, remaining.length - limit);
    return { entries: remaining.slice(0, limit), newerNumber, pageable: { limit, offset, last: !newerNumber } };
  }
  const isAnchorMissing = !!anchorId && entries[newer.length]?.id !== anchorId;
  const start = newer.length + (isAnchorMissing ? Math.max(0, offset - 1) : offset);
  return {
    entries: entries.slice(start, start + limit),
    newerNumber: Math.min(start, entries.length),
    pageable: { limit, offset, last: start + limit >= entries.length },
  };
}
