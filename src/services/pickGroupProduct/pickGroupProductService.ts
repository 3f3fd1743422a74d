import type { FeedRecord } from '@/models/FeedBlock';
import { get } from '@/services/endpoint';
import { feedService } from '@/services/product/feedService';
import type { Id, Listing, Page } from '@/services/product/productTypes';

const getDataPickGroupProductApi = get<Listing<FeedRecord, { dynamicLink?: string }>, Page & { id: Id }>(
  '/public/advertising/getPickAdsProducts',
  ({ id, limit, offset }) => ({ adId: id, limit, offset }),
);

export const getDataPickGroupProductService = feedService(getDataPickGroupProductApi);
