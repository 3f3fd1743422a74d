import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { post } from '@/services/endpoint';

export interface FavoriteCategories {
  /** Ids of top-level categories, in the order chosen. */
  category: number[];
}

export const sendFavoriteCategoriesApi = post<ResponseEnvelope<{ likeCateIds?: number[] }>, FavoriteCategories>(
  '/public/category/likeCategory',
);
