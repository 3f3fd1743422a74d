import { service } from '@/services/service';

import { closePromotionInAppApi, getInviteLinkInfoApi, getPromotionInAppApi } from './promotionApis';

export const getPromotionInAppService = service(getPromotionInAppApi);
export const closePromotionInAppService = service(closePromotionInAppApi);
export const getInviteLinkInfoService = service(getInviteLinkInfoApi, (id: number | string) => ({ id }));
