import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';

import { createPagedList } from './createPagedList';
import { entriesOf, joinPage } from './joinPage';
import type { GroupedListOptions } from './pagedListOptions';

interface FeedListOptions<Filter, Data> extends Pick<
  GroupedListOptions<FeedBlock, Filter, Data>,
  'types' | 'limit' | 'service' | 'sendsAtDate'
> {
  /** Whether the backend still lists a loaded entry. The next page's offset leaves out the others. */
  isListed?: (entry: FeedEntry) => boolean;
}

/** A paged list of `FeedBlock` rows, which hold one or two entries each. */
export const createFeedList = <Filter extends object, Data = unknown>({
  isListed = () => true,
  ...options
}: FeedListOptions<Filter, Data>) =>
  createPagedList({
    ...options,
    keyOf: ({ id }) => id,
    clearsOnRefresh: true,
    grouping: {
      join: joinPage,
      countRecords: rows => entriesOf(rows).length,
      countListed: rows => entriesOf(rows).filter(isListed).length,
    },
  });
