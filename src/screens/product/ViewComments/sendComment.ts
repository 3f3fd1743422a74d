/*
 * Posts a comment or a reply through `createCommentOnce`, giving it the request, a function that
 * posts it and one that fetches the ten newest entries. That lookup lets a comment whose answer
 * was lost be found instead of created twice.
 */
import { createCommentOnce } from '@/flows/community/createCommentOnce';
import {
  getCommentsOfProductService,
  getSubCommentsOfProductService,
  submitACommentOfProductService,
  submitASubCommentOfProductService,
} from '@/services/product/productServices';
import type { Id } from '@/services/product/productTypes';

import type { CommentDraft } from '../parts/CommentsContext';

const NEWEST = { limit: 10, offset: 0, loadType: 'OLDER' } as const;

/** Sends a comment on an item, or a reply to one. */
export function sendComment(productId: Id, { text: comment, replyTo }: CommentDraft) {
  if (!replyTo) {
    const request = { productId, comment };
    return createCommentOnce(
      request,
      () => submitACommentOfProductService(request),
      () => getCommentsOfProductService({ ...NEWEST, productId }),
    );
  }
  // A reply is looked up under its parent, not among the top-level comments.
  const request = { productId, comment, parentCommentId: replyTo.id };
  return createCommentOnce(
    request,
    () => submitASubCommentOfProductService(request),
    () => getSubCommentsOfProductService({ ...NEWEST, commentId: replyTo.id }),
  );
}
