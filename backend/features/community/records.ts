/** A group of the neighbourhood's community. */
export interface Group {
  id: number;
  title: string;
  /** Name of a stored picture. */
  cover: string;
  memberIds: number[];
  createdAt: Date;
}

/** A post in the community. */
export interface Thread {
  id: number;
  authorId: number;
  groupId?: number;
  /** The operator's answer to what many ask. */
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
