/*
 * Loads an advertisement's items as feed rows. Callers pass `id`, which is renamed to the `adId`
 * the endpoint expects.
 */
import { feedService } from '@/services/product/feedService';
import type { Id, Page } from '@/services/product/productTypes';
import { service } from '@/services/service';

import { getDataPickGroupProductApi } from './pickGroupProductApis';

export const getDataPickGroupProductService = feedService(
  service(getDataPickGroupProductApi, ({ id, limit, offset }: Page & { id: Id }) => ({ adId: id, limit, offset })),
);
