export interface Group {
  id: number;
  title: string;
  /** Name of a stored image. */
  cover: string;
  memberIds: number[];
  createdAt: Date;
}

/** A post in the community. */
export interface Thread {
  id: number;
  authorId: number;
  groupId?: number;
  /** An official answer to a frequently asked question. */
  isFaq?: boolean;
  description: string;
  imageNames: string[];
  followedBy: number[];
  likedBy: number[];
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    groups: Group[];
    threads: Thread[];
  }
}
