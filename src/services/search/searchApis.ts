import { get } from '@/services/endpoint';
import type { Listing, Single } from '@/services/product/productTypes';

export interface SearchSuggestion {
  suggestion: string;
  /** The part of `suggestion` to emphasise. */
  correction?: string;
  categoryId?: number;
  toPrice?: number;
  /** How many items this search finds. */
  number?: number;
}

export const getKeywordHistoryApi = get<Single<{ lastKeywords?: string[]; hotKeywords?: string[] }>>(
  '/public/product/getKeywordHistory',
);
export const getSuggestApi = get<Listing<SearchSuggestion>, { keyword: string }>('/public/product/getSearchSuggestion');
