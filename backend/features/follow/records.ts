/**
 * A one-way link: followerId follows followedId, not the reverse.
 */
export interface Follow {
  followerId: number;
  followedId: number;
}

declare module '../../core/db' {
  interface Db {
    follows: Follow[];
  }
}
