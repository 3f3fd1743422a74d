/*
 * Describes the public item feed and the quick filters that can narrow it.
 */
import type { QuickFilterOption } from '@/models/QuickFilterOption';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';

import type { FeedResponse, Page, Position } from '../product/productTypes';

export interface NewsfeedFilter extends Position {
  fromKm?: number;
  toKm?: number;
  order?: string;
  quickFilterId?: number;
}

/**
 * `Page` brings the `offset` that `feedService` requires of a query. The filter's own fields and
 * `atDate` may be left out.
 */
export type ProductListQuery = Page & NewsfeedFilter & { atDate?: string };

export const productListApi = get<FeedResponse, ProductListQuery>('/public/product');
export const getQuickFilterOptionsApi = get<ResponseEnvelope<unknown, QuickFilterOption>>(
  '/public/product/getQuickFilters',
);
