/*
 * Keeps two paged lists for a group, all threads and the viewer's own, and exposes the one that
 * the filter selects. The filter and the order live here as state, and the handlers pair a change
 * of them with the loading it needs.
 */
import { useState } from 'react';

import { withThreadMarks } from '@/hooks/community/threadMarks';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ForumThread } from '@/models/ForumThread';
import type { RouteId } from '@/models/routes/RouteId';
import { getListThreadsGroupService, getMyThreadInAGroupService } from '@/services/forum/groupServices';
import { createPagedList } from '@/state/pagedList/createPagedList';

import type { ThreadOrder } from './GroupThreadFilterRow';

interface ThreadFilter {
  groupId: RouteId;
  orderBy: ThreadOrder;
  atDate?: string;
}

const threadList = createPagedList<ForumThread, ThreadFilter>({
  types: '@@GroupThreads/',
  limit: 10,
  sendsAtDate: true,
  keyOf: ({ id }) => id,
  service: withThreadMarks(getListThreadsGroupService),
});

const ownThreadList = createPagedList<ForumThread, { groupId: RouteId }>({
  types: '@@OwnGroupThreads/',
  limit: 10,
  keyOf: ({ id }) => id,
  service: withThreadMarks(getMyThreadInAGroupService),
});

/** A group's threads, or only the viewer's own. */
export function useGroupThreads(groupId: RouteId) {
  const [isOwnOnly, setOwnOnly] = useState(false);
  const [order, setOrder] = useState<ThreadOrder>('NEWEST');
  const all = usePagedList(threadList, { groupId, orderBy: order });
  const own = usePagedList(ownThreadList);

  // The date of the list on screen is sent along when all threads are refreshed.
  const refresh = () =>
    isOwnOnly ? own.refresh() : all.refresh({ groupId, orderBy: order, atDate: all.pageable.atDate });

  // Whether the group has threads is judged by the full list, so an empty list of own threads
  // doesn't make the group look empty.
  return {
    threads: isOwnOnly ? own : all,
    hasThreads: all.list.length > 0,
    refresh,
    isOwnOnly,
    onChangeChooseMyThread(isOn: boolean) {
      setOwnOnly(isOn);
      if (!isOn) {
        all.reload();
      } else if (own.list.length) {
        own.reload();
      } else {
        // The own list was set up without a query, so its first load has to bring the group id.
        own.load({ groupId });
      }
    },
    order,
    onChange(chosen: ThreadOrder) {
      setOrder(chosen);
      // Picking the order already in force reloads nothing here.
      if (isOwnOnly && chosen !== order) {
        own.reload();
      }
    },
  };
}
