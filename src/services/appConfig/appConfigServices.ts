/*
 * Turns the configuration endpoint into a call that rejects on a non-2xx `responseCode`.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getAppConfigApi } from './appConfigApis';

export const getAppConfigService = checked(service(getAppConfigApi));
