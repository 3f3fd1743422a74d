/** How often an item was shown to buyers on one day. */
export interface DailyImpressions {
  itemId: number;
  /** See `dayOf`. */
  day: number;
  count: number;
}

/** Stored oldest first; only a seller's latest one can be running. */
export interface Boost {
  sellerId: number;
  itemId: number;
  impressions: number;
}

declare module '../../core/db' {
  interface Db {
    impressions: DailyImpressions[];
    boosts: Boost[];
  }
}
