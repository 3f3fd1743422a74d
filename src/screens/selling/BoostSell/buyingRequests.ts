/*
 * Sets up the paged list of buying requests, fetched with a limit of 15 and optionally narrowed to
 * one category by `cateId`.
 */
import type { BuyingRequest } from '@/services/buyingRequest/buyingRequestApis';
import { getBoostSellService } from '@/services/buyingRequest/buyingRequestServices';
import { createPagedList } from '@/state/pagedList/createPagedList';

export const buyingRequests = createPagedList<BuyingRequest, { cateId?: number }>({
  types: '@@BoostSell/',
  limit: 15,
  keyOf: ({ id }) => id,
  clearsOnRefresh: true,
  service: getBoostSellService,
});
