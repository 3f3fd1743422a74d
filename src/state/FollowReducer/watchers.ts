import { call, put, select } from 'typed-redux-saga';

import {
  followInteractService,
  getFollowerService,
  getFollowingService,
  removeFollowerUserService,
} from '@/services/follow/followServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import type { Paging } from '@/state/pagedList/createPagedList';
import { loadPage } from '@/state/pagedList/trackPages';
import type { RootState } from '@/state/store';
import { SetTogglesAction, ToggleSuccessAction } from '@/state/Toggles/actions';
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
  RemoveFollowerUserAction,
} from './actions';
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

function* toggleFollow({ payload: { followUserId } }: ReturnType<typeof FollowInteractRequestAction>) {
  // The rows have changed already. Buttons elsewhere must not offer the opposite of what theirs do.
  const value = yield* select(({ FollowReducer }: RootState) => isFollowed(FollowReducer, followUserId));
  yield* put(SetTogglesAction({ kind: 'follow', values: { [followUserId]: value } }));
  try {
    yield* call(followInteractService, followUserId);
    yield* put(ProfileRequestAction());
    yield* put(FollowInteractSuccessAction());
  } catch (error) {
    yield* put(FollowInteractFailureAction(messageOf(error)));
    toastFailureOutside(TABS, value ? 'Quan tâm' : 'Bỏ quan tâm', messageOf(error));
  }
}

function* removeFollower({ payload }: ReturnType<typeof RemoveFollowerUserAction>) {
  try {
    yield* call(removeFollowerUserService, payload);
    // A profile that was requested before would bring back the old count.
    yield* put(ProfileRequestAction());
  } catch (error) {
    yield* put(FollowInteractFailureAction(messageOf(error)));
    toastFailureOutside(TABS, 'Xoá người quan tâm', messageOf(error));
  }
}

/** A follow made anywhere else changes the user's own counts, too. */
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
  latest(FollowInteractRequestAction, cancelOnUserChange(toggleFollow)),
  latest(RemoveFollowerUserAction, cancelOnUserChange(removeFollower)),
  latest(ToggleSuccessAction, reloadCounts),
];
