import type { PromotionPayload, PromotionPopup } from '@/models/Promotion';

/** A banner above a category's items; without a category, on the home screen. */
export interface PromotionEvent {
  id: number;
  picture: string;
  payload?: PromotionPayload;
  categoryId?: number;
}

/** The popup that everybody gets until he has closed it. */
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
    /** The promotion that the person doesn't get again. */
    closedPromotionId?: number;
  }
}
