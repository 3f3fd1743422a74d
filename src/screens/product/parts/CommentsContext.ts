import { createContext } from 'react';

import type { ProductCommentModel } from '@/models/ProductCommentModel';
import type { RouteId } from '@/models/routes/RouteId';

export type CommentOption = 'COPY' | 'DELETE';

export interface CommentDraft {
  text: string;
  replyTo?: ProductCommentModel;
}

export interface CommentsContextValue {
  productId: RouteId;
  /** The seller's user id. */
  ownerProductId?: RouteId;
  /** Always a top-level comment. */
  replyTo?: ProductCommentModel;
  setReplyTo: (comment?: ProductCommentModel) => void;
  /** Sends the comment. */
  addSendQueue: (draft: CommentDraft) => Promise<ProductCommentModel | undefined>;
  /** Adds a comment that the user has just sent to the list. */
  addSentComment: (comment: ProductCommentModel, replyTo?: ProductCommentModel) => void;
  loadReplies: (commentId: number) => void;
  /** Loads a comment as the backend holds it now. */
  fetchComment: (comment: ProductCommentModel) => Promise<ProductCommentModel>;
  updateComment: (comment: ProductCommentModel, fields: Partial<ProductCommentModel>) => void;
  showOptionAComment: (handler: (option: CommentOption) => void) => void;
}

/** Missing in the item page's preview, where a comment is only shown. */
export const CommentsContext = createContext<CommentsContextValue | undefined>(undefined);
