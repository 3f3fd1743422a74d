import type { PromotionPopup } from '@/models/Promotion';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/** The greeting that an invitation link opens. */
export interface GiftInvite {
  idTheme: number;
  sendFrom: { avatar: string; fullname: string };
  text: string;
}

export const getPromotionInAppApi = get<ResponseEnvelope<PromotionPopup>>('/public/promotion/loadPromotionPopup');
export const closePromotionInAppApi = post<ResponseEnvelope, { accept: boolean }>(
  '/public/promotion/closePromotionPopup',
);
export const getInviteLinkInfoApi = get<ResponseEnvelope<GiftInvite>, { id: number | string }>(
  '/private/event/getInviteData',
);
