import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { blockInteractApi } from './blockApis';

export const blockInteractService = checked(service(blockInteractApi, (blockUserId: number) => ({ blockUserId })));
