/** What one side of a sale says about the other. */
export interface Rating {
  id: number;
  /** Absent when the item is long gone. */
  itemId?: number;
  raterBought: boolean;
  raterId: number;
  ratedId: number;
  /** 1 to 5. */
  stars: number;
  message?: string;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    ratings: Rating[];
  }
}
