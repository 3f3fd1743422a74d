import { call, put, select, take } from 'typed-redux-saga';

import { getFollowerService, getFollowingService, removeFollowerUserService } from '@/services/follow/followServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { every, latest } from '@/state/core/watch';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import type { Paging } from '@/state/pagedList/pagedListOptions';
import { loadPage } from '@/state/pagedList/trackPages';
import { type RootState, store } from '@/state/store';
import { ToggleFailureAction, ToggleSuccessAction } from '@/state/Toggles/actions';
import { toggleKey } from '@/state/Toggles/reducer';
import { sendToggle } from '@/state/Toggles/sendToggle';
import { syncToggles } from '@/state/Toggles/syncToggles';
import { toastFailureOutside } from '@/utils/toastFailureOf';

import {
  FollowerFailureAction,
  FollowerRequestAction,
  FollowerSuccessAction,
  FollowingFailureAction,
  FollowingRequestAction,
  FollowingSuccessAction,
  FollowInteractFailureAction,
  FollowInteractRequestAction,
  FollowInteractSuccessAction,
  RemoveFollowerItemListAction,
  RemoveFollowerUserAction,
} from './actions';
import { followCall } from './followCall';
import { isFollowed } from './reducer';

const PAGE_SIZE = 10;
/** The pages of `Followers`. */
const TABS = ['FollowerTab', 'FollowingTab'];

const getFollowers = (paging: Paging) =>
  syncToggles(
    'follow',
    () => getFollowerService(paging),
    ({ dataArray }) => Object.fromEntries((dataArray ?? []).map(({ userId, isFollow }) => [userId, isFollow === '1'])),
  );

const getFollowing = (paging: Paging) =>
  syncToggles(
    'follow',
    () => getFollowingService(paging),
    ({ dataArray }) => Object.fromEntries((dataArray ?? []).map(({ followUserId }) => [followUserId, true])),
  );

const messageOf = (error: unknown) => ({ message: (error as Error | undefined)?.message ?? '' });

function* toggleFollow({ payload: { followUserId: id } }: ReturnType<typeof FollowInteractRequestAction>) {
  // The rows have changed already.
  const value = yield* select(
    ({ FollowReducer, Toggles }: RootState) => isFollowed(FollowReducer, id) ?? !Toggles.follow[id],
  );
  // Another screen may be changing the same follow. The endpoint only flips it, so the calls must not overlap.
  const key = toggleKey({ kind: 'follow', id });
  while (yield* select(({ Toggles }: RootState) => !!Toggles.pending[key])) {
    yield* take([ToggleSuccessAction.type, ToggleFailureAction.type]);
  }
  yield* call(
    sendToggle,
    {
      ...followCall(id),
      onSuccess: () => void store.dispatch(FollowInteractSuccessAction()),
      onFailure(error: Error) {
        store.dispatch(FollowInteractFailureAction(messageOf(error)));
        toastFailureOutside(TABS, value ? 'Quan tâm' : 'Bỏ quan tâm', error);
      },
    },
    value,
    !value,
  );
}

function* removeFollower({ payload }: ReturnType<typeof RemoveFollowerUserAction>) {
  try {
    yield* call(removeFollowerUserService, payload);
    // A list that was requested before would bring the row back, and a profile the old count.
    yield* put(RemoveFollowerItemListAction(0, payload));
    yield* put(ProfileRequestAction());
  } catch (error) {
    yield* put(FollowInteractFailureAction(messageOf(error)));
    toastFailureOutside(TABS, 'Xoá người quan tâm', error as Error);
  }
}

/** A follow changes the user's own counts, wherever it was made. */
function* reloadCounts({ payload: { kind } }: ReturnType<typeof ToggleSuccessAction>) {
  if (kind === 'follow') {
    yield* put(ProfileRequestAction());
  }
}

export const followWatcher = [
  latest(
    FollowingRequestAction,
    cancelOnUserChange(
      loadPage(getFollowing, PAGE_SIZE, { success: FollowingSuccessAction, failure: FollowingFailureAction }),
    ),
  ),
  latest(
    FollowerRequestAction,
    cancelOnUserChange(
      loadPage(getFollowers, PAGE_SIZE, { success: FollowerSuccessAction, failure: FollowerFailureAction }),
    ),
  ),
  // Each has a failure of its own to tell, so none may cancel another.
  every(FollowInteractRequestAction, cancelOnUserChange(toggleFollow)),
  every(RemoveFollowerUserAction, cancelOnUserChange(removeFollower)),
  latest(ToggleSuccessAction, reloadCounts),
];
