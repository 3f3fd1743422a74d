import type { VoteValue } from './ForumThread';

/** A comment on an item, or a reply to one. */
export interface ProductCommentModel {
  id: number;
  /** Only replies have one. */
  parentCommentId?: number;
  replyCommentNumber?: number;
  comment: string;
  userId: number;
  fullname?: string;
  avatar?: string;
  createdAt: string;
  isDeleted?: boolean;
  /** The viewer's own vote. */
  vote?: VoteValue | null;
  votes?: number;
}

export const isReply = ({ parentCommentId }: ProductCommentModel) => parentCommentId !== undefined;
