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
  /** The viewer's own vote: "UP", "DOWN", or anything else for none. */
  vote?: string | null;
  votes?: number;
}

export const isReply = ({ parentCommentId }: ProductCommentModel) => parentCommentId !== undefined;
