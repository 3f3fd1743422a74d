export interface Group {
  id: number;
  ownerId: number;
  title: string;
  description: string;
  /** Name of a stored image. */
  cover?: string;
  /** `CATE_GROUP_DUSK_LEAF` marks the sister brand's own group. */
  categoryId?: number;
  /** Includes the owner. */
  memberIds: number[];
  createdAt: Date;
}

export interface GroupInvitation {
  groupId: number;
  personId: number;
}

export type Vote = 'UP' | 'DOWN';

/** A post in the community. */
export interface Thread {
  id: number;
  authorId: number;
  groupId?: number;
  /** An official answer to a frequently asked question. */
  isFaq?: boolean;
  /** The auction that the thread discusses. */
  itemId?: number;
  /** Where an anonymous thread was posted; ordinary threads have none. */
  area?: { districtId: number; lat: number; lng: number };
  /**
   * Who has posted or commented in an anonymous thread, in order of appearance. Their pseudonyms follow from their
   * position, so nobody may be removed.
   */
  anonymousIds: number[];
  description: string;
  imageNames: string[];
  followedBy: number[];
  likedBy: number[];
  /** By the voter's id. */
  votes: Record<number, Vote>;
  mutedBy: number[];
  /** Who has blocked the whole thread. */
  blockedBy: number[];
  createdAt: Date;
}

export interface ThreadComment {
  /** Ascending in the order of writing. */
  id: number;
  threadId: number;
  /** Set on a reply; always a top-level comment. */
  parentId?: number;
  authorId: number;
  /** May hold mentions. */
  text: string;
  /** Name of a stored image. */
  imageName?: string;
  itemId?: number;
  isDeleted?: boolean;
  likedBy: number[];
  /** By the voter's id. */
  votes: Record<number, Vote>;
  createdAt: Date;
}

export interface SavedThread {
  personId: number;
  threadId: number;
}

/** Somebody whose anonymous comments in a thread another person no longer sees. */
export interface AnonymousBlock {
  threadId: number;
  blockerId: number;
  blockedId: number;
}

export interface CommunityReport {
  about: 'thread' | 'comment' | 'group';
  id: number;
  personId: number;
  description: string;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    groups: Group[];
    groupInvitations: GroupInvitation[];
    threads: Thread[];
    /** Oldest first. */
    threadComments: ThreadComment[];
    /** Oldest first. */
    savedThreads: SavedThread[];
    anonymousBlocks: AnonymousBlock[];
    communityReports: CommunityReport[];
  }
}
