import { type ApiError, isRejected } from '@/models/ApiError';
import { checked } from '@/services/checked';
import { service } from '@/services/service';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { blockInteractApi, getBlockingUsersApi } from './blockApis';

const toggleBlock = checked(service(blockInteractApi, (blockUserId: number) => ({ blockUserId })));

export async function blockInteractService(blockUserId: number) {
  try {
    const response = await toggleBlock(blockUserId);
    emitter.emit(AppEvents.BLOCK_CHANGED, { isCertain: true });
    return response;
  } catch (error) {
    if (!isRejected(error as ApiError)) {
      emitter.emit(AppEvents.BLOCK_CHANGED, { isCertain: false });
    }
    throw error;
  }
}

export const getBlockingService = checked(service(getBlockingUsersApi));
