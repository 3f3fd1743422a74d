import { service } from '@/services/service';

import { getBannerHomeApi } from './bannerHomeApis';

export const getBannerHomeService = service(getBannerHomeApi);
