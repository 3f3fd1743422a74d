export interface Advertisement {
  id: number;
  name: string;
  /** One item tile wide, or two. */
  layoutFormat: '1:1' | '1:2';
  picture: string;
  /** One category opens the search; several open the advertisement's own page. */
  categoryIds: number[];
  toPrice?: number;
}

declare module '../../core/db' {
  interface Db {
    advertisements: Advertisement[];
  }

  interface Person {
    /** The top-level categories that the user chose for the home feed. */
    likeCateIds?: number[];
  }
}
