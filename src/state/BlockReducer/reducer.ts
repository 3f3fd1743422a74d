import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';
import type { BlockedUserItem } from '@/services/block/blockApis';
import { trackPages } from '@/state/pagedList/trackPages';

import * as actions from './actions';

interface BlockState {
  blockList: BlockedUserItem[];
  pageable: Pageable;
  firstLoading: boolean;
  /** The latest page request or change of a block. */
  blockRequestStatus?: RequestStatus;
  refreshingBlock?: boolean;
  error?: { status?: number; message?: string };
  /** The users whose block is being lifted. The endpoint flips the state, so a second request would block them again. */
  loadingUserIds: number[];
}

const initState: BlockState = {
  blockList: [],
  pageable: { limit: 10, offset: 0, last: false },
  firstLoading: false,
  loadingUserIds: [],
};

/** The people whom the user has blocked. */
export const BlockReducer = createReducer(initState, builder => {
  trackPages(
    builder,
    {
      firstLoad: actions.BlockingFirstLoadAction,
      request: actions.BlockingRequestAction,
      success: actions.BlockingSuccessAction,
      failure: actions.BlockingFailureAction,
    },
    {
      list: 'blockList',
      pageable: 'pageable',
      status: 'blockRequestStatus',
      firstLoading: 'firstLoading',
      refreshing: 'refreshingBlock',
      error: 'error',
    },
  );
  builder
    .addCase(actions.BlockInteractRequestAction, (state, { payload }) => {
      state.blockRequestStatus = 'REQUEST';
      state.error = undefined;
      state.loadingUserIds.push(payload);
    })
    .addCase(actions.BlockInteractSuccessAction, (state, { payload }) => {
      state.blockRequestStatus = 'SUCCESS';
      state.error = undefined;
      state.loadingUserIds = state.loadingUserIds.filter(id => id !== payload);
      const remaining = state.blockList.filter(({ blockUserId }) => blockUserId !== payload);
      // The backend's rows move up too, so the next page starts earlier.
      state.pageable.offset -= state.blockList.length - remaining.length;
      state.blockList = remaining;
    })
    .addCase(actions.BlockInteractFailureAction, (state, { payload, meta }) => {
      state.blockRequestStatus = 'FAILURE';
      state.error = payload as BlockState['error'];
      state.loadingUserIds = state.loadingUserIds.filter(id => id !== meta.blockUserId);
    });
});
