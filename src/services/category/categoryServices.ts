import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';

import { post, service } from '../endpoint';
import { getCategoriesApi } from '../product/productApis';

export interface FavoriteCategories {
  /** Ids of top-level categories, in the order chosen. */
  category: number[];
}

export const sendFavoriteCategoriesApi = post<ResponseEnvelope<{ likeCateIds?: number[] }>, FavoriteCategories>(
  '/public/category/likeCategory',
);

export const getCategoriesService = checked(service(getCategoriesApi));
export const sendFavoriteCategoriesService = service(sendFavoriteCategoriesApi);
