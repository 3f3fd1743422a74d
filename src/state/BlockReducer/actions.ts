import { createAction } from '@reduxjs/toolkit';

import type { BlockedUserItem } from '@/services/block/blockApis';
import type { LoadedPage } from '@/state/pagedList/trackPages';

const BlockActionTypes = {
  ON_FIRST_LOADING: '@@block/ON_FIRST_LOADING',
  BLOCK_REQUEST: '@@block/BLOCK_REQUEST',
  BLOCK_SUCCESS: '@@block/BLOCK_SUCCESS',
  BLOCK_FAILURE: '@@block/BLOCK_FAILURE',
  BLOCK_INTERACT_REQUEST: '@@follow/BLOCK_INTERACT_REQUEST',
  BLOCK_INTERACT_SUCCESS: '@@follow/BLOCK_INTERACT_SUCCESS',
  BLOCK_INTERACT_FAILURE: '@@follow/BLOCK_INTERACT_FAILURE',
} as const;

const T = BlockActionTypes;

export const BlockingFirstLoadAction = createAction(T.ON_FIRST_LOADING);
/** Loads the page at this offset. */
export const BlockingRequestAction = createAction<number>(T.BLOCK_REQUEST);
export const BlockingSuccessAction = createAction<LoadedPage<BlockedUserItem>>(T.BLOCK_SUCCESS);
export const BlockingFailureAction = createAction<unknown>(T.BLOCK_FAILURE);

/** Lifts the block on the user with this id. */
export const BlockInteractRequestAction = createAction<number>(T.BLOCK_INTERACT_REQUEST);
export const BlockInteractSuccessAction = createAction<number>(T.BLOCK_INTERACT_SUCCESS);
export const BlockInteractFailureAction = createAction(
  T.BLOCK_INTERACT_FAILURE,
  (error: unknown, blockUserId: number) => ({ payload: error, meta: { blockUserId } }),
);
