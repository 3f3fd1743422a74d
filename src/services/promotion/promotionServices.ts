/*
 * Makes both promotion requests callable; neither is wrapped in `checked`.
 */
import { service } from '@/services/service';

import { closePromotionInAppApi, getPromotionInAppApi } from './promotionApis';

export const getPromotionInAppService = service(getPromotionInAppApi);
export const closePromotionInAppService = service(closePromotionInAppApi);
