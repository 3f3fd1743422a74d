/** The action of a banner, an event card or a popup, with its parameters. */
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

/** A full-screen image with one button. */
export interface PromotionPopup {
  background?: string;
  bgColor?: string;
  button?: { title?: string; color?: string; bgColor?: string; payload?: PromotionPayload };
}

export interface BannerEvent {
  id: number;
  /** An image URL with an aspect ratio of 382:140. */
  cover: string;
  payload?: PromotionPayload;
}

export interface CategoryEvents {
  /** null for the home screen's own events. */
  cateId: number | null;
  events: BannerEvent[];
}
