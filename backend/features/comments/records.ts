export interface ItemComment {
  /** Ascending in the order of writing. */
  id: number;
  itemId: number;
  /** Set on a reply; always a top-level comment. */
  parentId?: number;
  authorId: number;
  text: string;
  isDeleted?: boolean;
  /** By the voter's id. */
  votes: Record<number, 'UP' | 'DOWN'>;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    /** Oldest first within an item. */
    itemComments: ItemComment[];
  }
}
