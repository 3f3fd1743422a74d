/*
 * Describes the paged list of items in one advertisement, whose payload may carry a `dynamicLink`.
 */
import type { FeedRecord } from '@/models/FeedBlock';
import { get } from '@/services/endpoint';
import type { Id, Listing, Page } from '@/services/product/productTypes';

export const getDataPickGroupProductApi = get<Listing<FeedRecord, { dynamicLink?: string }>, Page & { adId: Id }>(
  '/public/advertising/getPickAdsProducts',
);
