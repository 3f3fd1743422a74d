import { createAction } from '@reduxjs/toolkit';

import type { FollowListItem } from '@/models/FollowListItem';
import type { LoadedPage } from '@/state/pagedList/trackPages';
import { actionTypes } from '@/utils/actionTypes';

const FollowActionTypes = actionTypes('@@follow/', [
  'ON_FIRST_LOADING_FOLLOWER',
  'ON_FIRST_LOADING_FOLLOWING',
  'FOLLOWER_REQUEST',
  'FOLLOWER_SUCCESS',
  'FOLLOWER_FAILURE',
  'FOLLOWING_REQUEST',
  'FOLLOWING_SUCCESS',
  'FOLLOWING_FAILURE',
  'FOLLOW_INTERACT_REQUEST',
  'FOLLOW_INTERACT_SUCCESS',
  'FOLLOW_INTERACT_FAILURE',
  'FOLLOW_REMOVE_ITEM_LIST',
  'FOLLOW_REMOVE_USER_FOLLOWER',
  'RESET_STATE',
]);

const T = FollowActionTypes;

export const FollowerFirstLoadAction = createAction(T.ON_FIRST_LOADING_FOLLOWER);
/** Loads the page at this offset. */
export const FollowerRequestAction = createAction<number>(T.FOLLOWER_REQUEST);
export const FollowerSuccessAction = createAction<LoadedPage<FollowListItem>>(T.FOLLOWER_SUCCESS);
export const FollowerFailureAction = createAction<unknown>(T.FOLLOWER_FAILURE);

export const FollowingFirstLoadAction = createAction(T.ON_FIRST_LOADING_FOLLOWING);
/** Loads the page at this offset. */
export const FollowingRequestAction = createAction<number>(T.FOLLOWING_REQUEST);
export const FollowingSuccessAction = createAction<LoadedPage<FollowListItem>>(T.FOLLOWING_SUCCESS);
export const FollowingFailureAction = createAction<unknown>(T.FOLLOWING_FAILURE);

/** Follows a user, or stops following one who is followed already. */
export const FollowInteractRequestAction = createAction(T.FOLLOW_INTERACT_REQUEST, (followUserId: number) => ({
  payload: { followUserId },
}));
export const FollowInteractSuccessAction = createAction(T.FOLLOW_INTERACT_SUCCESS);
export const FollowInteractFailureAction = createAction<{ message: string }>(T.FOLLOW_INTERACT_FAILURE);

/** Takes a row out of the followers (0) or of the followed people (any other `listType`). */
export const RemoveFollowerItemListAction = createAction(
  T.FOLLOW_REMOVE_ITEM_LIST,
  (listType: number, userId: number) => ({ payload: { listType, userId } }),
);
/** Stops a follower from following the user. */
export const RemoveFollowerUserAction = createAction<number>(T.FOLLOW_REMOVE_USER_FOLLOWER);

export const FollowResetAction = createAction(T.RESET_STATE);
