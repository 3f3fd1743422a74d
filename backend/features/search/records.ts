/** A keyword that somebody searched for; stored oldest first, once per person. */
export interface PastSearch {
  personId: number;
  keyword: string;
}

declare module '../../core/db' {
  interface Db {
    pastSearches: PastSearch[];
  }
}
