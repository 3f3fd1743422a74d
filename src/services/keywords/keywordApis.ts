/*
 * Describes two separate sets of calls: keywords saved to a profile, and keyword alerts with their
 * districts. Saved keywords are records deleted by numeric id, whereas alerts are plain strings
 * removed by their text.
 */
import { del, get, post, postQuery } from '@/services/endpoint';
import type { Listing, Page, Single } from '@/services/product/productTypes';

export interface SavedKeyword {
  id: number;
  keyword: string;
  locationName?: string;
}

/**
 * Both lists are optional, so a user without alerts may have neither.
 */
export interface KeywordAlerts {
  keywords?: string[];
  /** The saved districts in which the alerts apply. */
  localeIds?: number[];
}

// Saved keywords
export const getKeywordsApi = get<Listing<SavedKeyword>, Page>('/private/profile/my-saved-keywords');
export const saveKeywordApi = post<Single<{ id?: number }>, { keyword: string }>('/private/profile/my-saved-keyword');
export const deleteKeywordApi = del<Single<unknown>, { id: number }>('/private/profile/my-saved-keyword');
/**
 * Looks up by text and may answer with the `id` that deletion needs.
 */
export const checkKeywordIsSavedApi = postQuery<Single<{ id?: number }>, { keyword: string }>(
  '/private/profile/is-saved-keyword',
);

// Keyword alerts
export const getAlertKeywordsApi = get<Single<KeywordAlerts>>('/private/keywordAlert/getAlertKeywords');
/**
 * Despite the verb in its name, this is an endpoint record and not a function to call.
 */
export const addKeyWord = post<Single<unknown>, { keyword: string }>('/private/keywordAlert/addKeyword');
export const removeKeyWord = post<Single<unknown>, { keyword: string }>('/private/keywordAlert/removeKeyword');
export const addLocalSaveKey = post<Single<unknown>, { localeId: number }>('/private/keywordAlert/addLocale');
export const removeLocalSaveKey = post<Single<unknown>, { localeId: number }>('/private/keywordAlert/removeLocale');
