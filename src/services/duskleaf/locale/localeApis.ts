/*
 * Declares the endpoints that find, choose, verify and drop districts. Positions travel as `lat`
 * and `lng`. Calls that verify a district by a position answer with one `locale`, while those that
 * choose or drop one answer with a list, `locales`.
 */
import type { Locale } from '@/models/Locale';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

interface Point {
  lat: number;
  lng: number;
}

interface ChosenLocale {
  radius?: number;
  /** At most 12 characters. */
  aliasName?: string;
}

/**
 * The position is optional, so districts can also be searched by keyword alone.
 */
export interface LocalesQuery extends Partial<Point> {
  limit: number;
  offset: number;
  keyword?: string;
}

export type LocaleResponse = ResponseEnvelope<{ locale?: Locale }>;
export type SavedLocalesResponse = ResponseEnvelope<{ locales?: Locale[] }>;

/** Finds the district that contains a point. */
export const detectLocaleApi = post<ResponseEnvelope<Locale>, Point>('/private/locale/detectLocale');
/** Saves the district that contains the point as verified and current. */
export const detectNUserNVerifyLocaleApi = post<LocaleResponse, Point & { radius: number }>(
  '/private/locale/useMyLocale',
);
export const useLocaleApi = post<SavedLocalesResponse, ChosenLocale & { localeId: number }>(
  '/private/locale/useLocale',
);
export const dropLocationApi = post<SavedLocalesResponse, { localeId: number }>('/private/locale/dropLocale');
/**
 * Swaps two districts in a single request, so no state in between has to be handled. The optional
 * `radius` and `aliasName` describe the new one.
 */
export const dropAndUseLocaleApi = post<
  SavedLocalesResponse,
  ChosenLocale & { newLocaleId: number; oldLocaleId: number }
>('/private/locale/dropAndUseLocale');
export const getLocaleAroundApi = get<ResponseEnvelope<unknown, Locale>, LocalesQuery>(
  '/private/locale/getAroundLocales',
);
/**
 * Needs a district and a point; `verifyLocaleFn` passes the phone's current position.
 */
export const verifyLocaleApi = post<LocaleResponse, Point & { localeId: number }>('/private/locale/verifyLocale');
export const requestOpenLocaleApi = post<ResponseEnvelope, object>('/private/locale/sendLocaleRequest');
