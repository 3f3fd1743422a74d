/** A buyer's rating of a seller, or the reverse. */
export interface Rating {
  id: number;
  /** Absent if the item no longer exists. */
  itemId?: number;
  /** The sale's; absent in the samples. */
  conversationId?: number;
  raterBought: boolean;
  raterId: number;
  ratedId: number;
  /** 1 to 5. */
  stars: number;
  badgeIds?: number[];
  message?: string;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    ratings: Rating[];
  }
}
