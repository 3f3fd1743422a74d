export interface KeywordAlerts {
  /** Newest first. */
  keywords: string[];
  districtIds: number[];
}

export interface SavedKeyword {
  id: number;
  personId: number;
  keyword: string;
  districtId?: number;
}

declare module '../../core/db' {
  interface Db {
    /** By the user's id. */
    keywordAlerts: Map<number, KeywordAlerts>;
    /** Oldest first. */
    savedKeywords: SavedKeyword[];
  }
}
