export interface Advertisement {
  id: number;
  name: string;
  /** As large as an item's tile, or as wide as two. */
  layoutFormat: '1:1' | '1:2';
  picture: string;
  /** What it leads to: one category opens the search, several have a page of their own. */
  categoryIds: number[];
  toPrice?: number;
}

declare module '../../core/db' {
  interface Db {
    advertisements: Advertisement[];
  }

  interface Person {
    /** The top-level categories that the person wants on the home page. */
    likeCateIds?: number[];
  }
}
