import { createReducer } from '@reduxjs/toolkit';

import { type FollowListItem, offersFollow } from '@/models/FollowListItem';
import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';
import { trackPages } from '@/state/pagedList/trackPages';
import {
  SetTogglesAction,
  ToggleFailureAction,
  ToggleRequestAction,
  ToggleSuccessAction,
} from '@/state/Toggles/actions';

import * as actions from './actions';

interface FollowState {
  followerList: FollowListItem[];
  pageableFollower: Pageable;
  firstLoadingFollower?: boolean;
  refreshingFollower?: boolean;
  followerRequestStatus?: RequestStatus;
  followingList: FollowListItem[];
  pageableFollowing: Pageable;
  firstLoadingFollowing?: boolean;
  refreshingFollowing?: boolean;
  followingRequestStatus?: RequestStatus;
  followInteractRequestStatus?: RequestStatus;
  /** The last failure: an `ApiError` with a status from a list, otherwise only a message. */
  error?: { status?: number; message?: string };
}

const firstPage: Pageable = { limit: 10, offset: 0, last: false };

const initState: FollowState = {
  followerList: [],
  pageableFollower: firstPage,
  followingList: [],
  pageableFollowing: firstPage,
};

/** The user's followers and the people they follow, held while the screen that shows them is open. */
export const FollowReducer = createReducer(initState, builder => {
  trackPages(
    builder,
    {
      firstLoad: actions.FollowerFirstLoadAction,
      request: actions.FollowerRequestAction,
      success: actions.FollowerSuccessAction,
      failure: actions.FollowerFailureAction,
    },
    {
      list: 'followerList',
      pageable: 'pageableFollower',
      status: 'followerRequestStatus',
      firstLoading: 'firstLoadingFollower',
      refreshing: 'refreshingFollower',
      error: 'error',
      otherStatus: 'followingRequestStatus',
    },
  );
  trackPages(
    builder,
    {
      firstLoad: actions.FollowingFirstLoadAction,
      request: actions.FollowingRequestAction,
      success: actions.FollowingSuccessAction,
      failure: actions.FollowingFailureAction,
    },
    {
      list: 'followingList',
      pageable: 'pageableFollowing',
      status: 'followingRequestStatus',
      firstLoading: 'firstLoadingFollowing',
      refreshing: 'refreshingFollowing',
      error: 'error',
      otherStatus: 'followerRequestStatus',
    },
  );
  builder
    .addCase(actions.FollowInteractRequestAction, (state, { payload: { followUserId } }) => {
      rowsOf(state, followUserId).forEach(flip);
      state.followInteractRequestStatus = 'REQUEST';
    })
    .addCase(actions.FollowInteractSuccessAction, state => {
      state.followInteractRequestStatus = 'SUCCESS';
    })
    .addCase(actions.FollowInteractFailureAction, (state, { payload }) => {
      state.followInteractRequestStatus = 'FAILURE';
      state.error = payload;
    })
    .addCase(actions.RemoveFollowerItemListAction, (state, { payload: { listType, userId } }) => {
      const [list, pageable, id] =
        listType === 0
          ? ([state.followerList, state.pageableFollower, 'userId'] as const)
          : ([state.followingList, state.pageableFollowing, 'followUserId'] as const);
      const index = list.findIndex(row => row[id] === userId);
      if (index >= 0) {
        list.splice(index, 1);
        // The backend's rows move up too, so the next page starts one row earlier.
        pageable.offset = list.length;
      }
    })
    // The endpoint flips the state, so a row that missed a follow made elsewhere would undo it.
    .addCase(ToggleRequestAction, (state, { payload: { kind, id, value, isOptimistic } }) => {
      if (kind === 'follow' && isOptimistic) {
        setFollowed(state, id, value);
      }
    })
    .addCase(ToggleFailureAction, (state, { payload: { request } }) => {
      if (request.kind === 'follow') {
        setFollowed(state, request.id, !request.value);
      }
    })
    .addCase(ToggleSuccessAction, (state, { payload: { kind, id, value } }) => {
      if (kind === 'follow') {
        setFollowed(state, id, value);
      }
    })
    .addCase(SetTogglesAction, (state, { payload: { kind, values } }) => {
      if (kind === 'follow') {
        Object.entries(values).forEach(([id, value]) => setFollowed(state, Number(id), value));
      }
    })
    .addCase(actions.FollowResetAction, state => {
      state.followerList = [];
      state.followingList = [];
      state.firstLoadingFollowing = undefined;
    });
});

/** The rows of one person, who may be in both lists. */
const rowsOf = ({ followerList, followingList }: FollowState, id: number) =>
  [followerList.find(({ userId }) => userId === id), followingList.find(row => row.followUserId === id)].filter(
    row => row !== undefined,
  );

function flip(row: FollowListItem): void {
  const willFollow = offersFollow(row);
  row.rightButtonStatus = !willFollow;
  if (row.isFollow) {
    row.isFollow = willFollow ? '1' : '0';
  }
}

const setFollowed = (state: FollowState, id: number, value: unknown) =>
  rowsOf(state, id)
    .filter(row => offersFollow(row) === value)
    .forEach(flip);

/** Whether the user follows this person, as far as the lists tell. */
export function isFollowed(state: FollowState, id: number): boolean | undefined {
  const [row] = rowsOf(state, id);
  return row && !offersFollow(row);
}
