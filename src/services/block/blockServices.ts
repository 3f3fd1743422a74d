/*
 * Blocks and unblocks users on top of an endpoint that only toggles. Both exported actions first
 * search the block list page by page and toggle only if the state differs from the wanted one.
 * They report through `BLOCK_CHANGED`, also when no toggle was needed, so that listeners with an
 * old state catch up.
 */
import { type ApiError, isRejected } from '@/models/ApiError';
import { checked } from '@/services/checked';
import { findInPages } from '@/services/findInPages';
import { service } from '@/services/service';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { blockInteractApi, getBlockingUsersApi } from './blockApis';

const toggleBlock = checked(service(blockInteractApi, (blockUserId: number) => ({ blockUserId })));

export const getBlockingService = checked(service(getBlockingUsersApi));

async function blockInteractService(blockUserId: number) {
  try {
    const response = await toggleBlock(blockUserId);
    emitter.emit(AppEvents.BLOCK_CHANGED, { isCertain: true });
    return response;
  } catch (error) {
    // Unless the toggle was refused, it may have happened although the call failed, so listeners
    // are told that the state is uncertain.
    if (!isRejected(error as ApiError)) {
      emitter.emit(AppEvents.BLOCK_CHANGED, { isCertain: false });
    }
    throw error;
  }
}

const BLOCKING_PAGE_SIZE = 100;

/**
 * Both ids are converted before the comparison, so 7 and "7" match.
 */
const hasBlocked = async (userId: number): Promise<boolean> =>
  !!(await findInPages(
    offset => getBlockingService({ limit: BLOCKING_PAGE_SIZE, offset }),
    ({ blockUserId }) => Number(blockUserId) === Number(userId),
  ));

/** The endpoint flips the state, so a change that another phone has made already would be undone. */
const changeBlock = (isWanted: boolean) => async (userId: number) => {
  if ((await hasBlocked(userId)) === isWanted) {
    emitter.emit(AppEvents.BLOCK_CHANGED, { isCertain: true });
  } else {
    await blockInteractService(userId);
  }
};

export const blockUser = changeBlock(true);
export const unblockUser = changeBlock(false);
