import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { blockInteractApi, getBlockingUsersApi } from './blockApis';

export const blockInteractService = checked(service(blockInteractApi, (blockUserId: number) => ({ blockUserId })));
export const getBlockingService = checked(service(getBlockingUsersApi));
