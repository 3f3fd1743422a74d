import type { VoteValue } from './ForumThread';

/** An item attached to a comment. */
export interface CommentProduct {
  productId: number;
  /** A whole link. */
  thumbImage?: string;
  price?: number;
  productName?: string;
  /** In km. */
  distance?: number;
  areaText?: string;
}

/** A comment on a thread, or a reply to one. */
export interface ForumComment {
  id: number;
  /** Only replies have this key, whatever its value. */
  parentCommentId?: number | null;
  /** In an anonymous thread, the author's id within that thread. */
  userId?: number;
  fullname?: string;
  avatar?: string;
  /** May hold mentions. */
  comment?: string | null;
  createdAt?: string;
  /** The name of a stored image. */
  image?: string | null;
  productInfo?: CommentProduct | null;
  likes?: number;
  isLiked?: boolean;
  vote?: VoteValue | null;
  votes?: number;
  /** Whether the viewer wrote this anonymous comment. */
  isOwner?: boolean;
  isDeleted?: boolean;
  isReported?: boolean;
  /** In an ordinary thread, found on `lastReplyComment`. */
  replyCommentNumber?: number;
  lastReplyComment?: ForumComment | null;
  /** Set by the app on a comment that arrived live, which is highlighted. */
  animation?: boolean;
}

/** A row of the user's own comments. */
export interface MyCommentEntry {
  id: number;
  threadId: number;
  /** The name of a stored image. */
  imageName?: string;
  fullname?: string;
  /** May hold mentions. */
  comment?: string;
  createdAt?: string;
}

export interface MentionSuggestion {
  userId: number;
  fullname: string;
  avatar?: string;
}
