import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

import { page } from '../../core/responses';

interface Paging {
  limit?: string;
  offset?: string;
  atDate?: string;
}

/**
 * A page of what existed when the first page was requested, so that new records don't shift the following pages. The
 * first page always starts afresh: a refresh repeats the former `atDate`.
 */
export function datedPage<Stored extends { createdAt: Date }, Item>(
  all: Stored[],
  { atDate, ...paging }: Paging,
  toItem: (stored: Stored) => Item,
): ResponseEnvelope<never, Item> {
  const now = new Date().toISOString();
  const from = Number(paging.offset) && atDate ? atDate : now;
  const existing = all.filter(({ createdAt }) => createdAt.toISOString() <= from);
  const { pageable, ...answer } = page(existing, paging, toItem);
  return { ...answer, pageable: { ...pageable!, atDate: from } };
}
