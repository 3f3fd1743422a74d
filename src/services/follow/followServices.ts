import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { followInteractApi } from './followApis';

export const followInteractService = checked(service(followInteractApi, (followUserId: number) => ({ followUserId })));
