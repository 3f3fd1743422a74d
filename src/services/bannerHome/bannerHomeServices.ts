/*
 * Turns the home events endpoint into a call that rejects on a non-2xx `responseCode`.
 */
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { getBannerHomeApi } from './bannerHomeApis';

export const getBannerHomeService = checked(service(getBannerHomeApi));
