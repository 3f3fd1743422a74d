import { call, put, select } from 'typed-redux-saga';

import { getBlockingService, unblockUser } from '@/services/block/blockServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { every, latest } from '@/state/core/watch';
import { InboxGetListRequestAction } from '@/state/InboxReducer/inboxList';
import { loadPage } from '@/state/pagedList/trackPages';
import type { RootState } from '@/state/store';
import { toastFailureOutside } from '@/utils/toastFailureOf';

import {
  BlockingFailureAction,
  BlockingRequestAction,
  BlockingSuccessAction,
  BlockInteractFailureAction,
  BlockInteractRequestAction,
  BlockInteractSuccessAction,
} from './actions';

const PAGE_SIZE = 100;

function* toggleBlock({ payload: blockUserId }: ReturnType<typeof BlockInteractRequestAction>) {
  try {
    yield* call(unblockUser, blockUserId);
    yield* put(BlockInteractSuccessAction(blockUserId));
  } catch (error) {
    yield* put(BlockInteractFailureAction(error, blockUserId));
    toastFailureOutside(['BlockedUsers'], 'Bỏ chặn', error as Error);
  }
}

/** Conversations show whether their two sides are blocked. */
function* reloadInbox() {
  const limit = yield* select(({ InboxReducer }: RootState) => InboxReducer.pageable.limit);
  yield* put(InboxGetListRequestAction({ limit, offset: 0 }));
}

export const blockWatcher = [
  latest(
    BlockingRequestAction,
    cancelOnUserChange(
      loadPage(getBlockingService, PAGE_SIZE, { success: BlockingSuccessAction, failure: BlockingFailureAction }),
    ),
  ),
  every(BlockInteractRequestAction, cancelOnUserChange(toggleBlock)),
  latest([BlockingSuccessAction, BlockInteractSuccessAction], reloadInbox),
];
