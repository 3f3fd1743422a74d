import type { PromotionPayload, PromotionPopup } from '@/models/Promotion';

/** A banner above a category's items; without a category, on the home screen. */
export interface PromotionEvent {
  id: number;
  picture: string;
  payload?: PromotionPayload;
  categoryId?: number;
}

/** A popup that each user is shown until they close it. */
export interface Promotion extends Omit<PromotionPopup, 'background'> {
  id: number;
  picture?: string;
}

declare module '../../core/db' {
  interface Db {
    events: PromotionEvent[];
    promotion?: Promotion;
  }

  interface Person {
    /** The promotion that the user has closed, which isn't shown again. */
    closedPromotionId?: number;
  }
}
