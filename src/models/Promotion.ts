/** What a tap on a banner, an event card or a popup does: an action and, beside it, what the action needs. */
export interface PromotionPayload {
  action?: string;
  productId?: number | string;
  keyword?: string;
  adId?: number | string;
  url?: string;
  topicId?: number | string;
  userId?: number | string;
  /** A route name or the number of a tab. */
  id?: number | string;
}

/** A picture that fills the screen, with one button. */
export interface PromotionPopup {
  background?: string;
  bgColor?: string;
  button?: { title?: string; color?: string; bgColor?: string; payload?: PromotionPayload };
}

export interface BannerEvent {
  id: number;
  /** The link of a picture, 382 wide to 140 high. */
  cover: string;
  payload?: PromotionPayload;
}

export interface CategoryEvents {
  /** null for the home screen's own events. */
  cateId: number | null;
  events: BannerEvent[];
}
