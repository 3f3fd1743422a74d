/*
 * Builds the checked calls that list buying requests, like them and unlike them. A `cateId` of 0
 * counts as no category.
 */
import { checked } from '../checked';
import { service } from '../service';

import { getBoostSellApi, likeBoostSellApi, unLikeBoostSellApi } from './buyingRequestApis';

export const getBoostSellService = checked(
  service(getBoostSellApi, ({ limit, offset, cateId }) => ({ limit, offset, cateId: cateId || undefined })),
);
export const likeBoostSellService = checked(service(likeBoostSellApi));
export const unLikeBoostSellService = checked(service(unLikeBoostSellApi));
