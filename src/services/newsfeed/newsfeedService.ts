import type { QuickFilterOption } from '@/models/QuickFilterOption';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';

import { get, service } from '../endpoint';
import { feedService } from '../product/feedService';
import type { FeedAnswer, Page, Position } from '../product/productTypes';

export interface NewsfeedFilter extends Position {
  fromKm?: number;
  toKm?: number;
  order?: string;
  quickFilterId?: number;
}

export type ProductListQuery = Page & NewsfeedFilter & { atDate?: string };

export const productListApi = get<FeedAnswer, ProductListQuery>('/public/product');
export const getQuickFilterOptionsApi = get<ResponseEnvelope<unknown, QuickFilterOption>>(
  '/public/product/getQuickFilters',
);

/** A page of what is for sale nearby. */
export const getNewsfeedService = feedService(productListApi);
export const getQuickFilterOptionsService = checked(service(getQuickFilterOptionsApi));
