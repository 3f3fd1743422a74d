/*
 * Pages through the signed-in user's blocks to tell whether one user is among them, and offers to
 * lift that block. Pages are requested one after another until the list stops growing. A
 * successful unblock edits the loaded rows, which turns isBlocked false without another fetch.
 */
import { useEffect } from 'react';

import { useReloadAfterBlock } from '@/hooks/people/useReloadAfterBlock';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useRequest } from '@/hooks/requests/useRequest';
import type { BlockedUserItem } from '@/services/block/blockApis';
import { getBlockingService, unblockUser } from '@/services/block/blockServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { failureToast } from '@/utils/functional/explainFailure';
import { showToastEx } from '@/utils/showToastEx';

const blockedUsers = createPagedList<BlockedUserItem>({
  types: '@@PublicProfileBlockedUsers/',
  limit: 20,
  keyOf: ({ blockUserId }) => blockUserId,
  service: getBlockingService,
});

const EVERYONE = {};

/** Whether the signed-in user has blocked this one. The profile doesn't say, so this reads the whole list of blocks. */
export function useIsBlocked(userId: number) {
  const { list, status, loadMore, editRows, reload } = usePagedList(blockedUsers, EVERYONE);
  const count = list.length;
  // The body never reads count, but it must stay a dependency: when a page arrives and status is
  // still SUCCESS, the longer list is what asks for the next page.
  useEffect(() => {
    if (status === 'SUCCESS') {
      loadMore();
    }
  }, [status, count, loadMore]);

  useReloadAfterBlock(reload);

  const { send, sending } = useRequest(unblockUser, {
    name: 'Bỏ chặn',
    id: userId,
    onSuccess(_, id) {
      editRows(rows => rows.filter(({ blockUserId }) => blockUserId !== id));
      showToastEx('Thao tác thành công!');
    },
    showFailure: failureToast('Xảy ra lỗi. Vui lòng thử lại'),
  });

  // Ids are compared as strings, so 7 matches '7'. Until the page with this user has arrived,
  // isBlocked is false.
  return {
    isBlocked: list.some(({ blockUserId }) => String(blockUserId) === String(userId)),
    isUnblocking: sending,
    unblock: () => send(userId),
  };
}
