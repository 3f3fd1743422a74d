import { checked } from '@/services/checked';
import { service } from '@/services/service';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { blockInteractApi, getBlockingUsersApi } from './blockApis';

const toggleBlock = checked(service(blockInteractApi, (blockUserId: number) => ({ blockUserId })));

export async function blockInteractService(blockUserId: number) {
  const response = await toggleBlock(blockUserId);
  emitter.emit(AppEvents.BLOCK_CHANGED);
  return response;
}

export const getBlockingService = checked(service(getBlockingUsersApi));
