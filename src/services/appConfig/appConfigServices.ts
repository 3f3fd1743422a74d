import { service } from '@/services/service';

import { getAppConfigApi } from './appConfigApis';

export const getAppConfigService = service(getAppConfigApi);
