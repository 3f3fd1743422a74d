import type { FeedBlock } from '@/models/FeedBlock';

import { createPagedList, type GroupedListOptions } from './createPagedList';
import { entriesOf, joinPage } from './joinPage';

/** A paged list of `FeedBlock` rows, which hold one or two entries each. */
export const createFeedList = <Filter extends object, Data = unknown>(
  options: Pick<GroupedListOptions<FeedBlock, Filter, Data>, 'types' | 'limit' | 'service' | 'sendsAtDate'>,
) =>
  createPagedList({
    ...options,
    keyOf: ({ id }) => id,
    clearsOnRefresh: true,
    grouping: { join: joinPage, countRecords: rows => entriesOf(rows).length },
  });
