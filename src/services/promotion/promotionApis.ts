/*
 * Declares the requests that load the promotion popup and report its closing, with `accept`
 * carrying the user's answer.
 */
import type { PromotionPopup } from '@/models/Promotion';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

export const getPromotionInAppApi = get<ResponseEnvelope<PromotionPopup>>('/public/promotion/loadPromotionPopup');
export const closePromotionInAppApi = post<ResponseEnvelope, { accept: boolean }>(
  '/public/promotion/closePromotionPopup',
);
