/*
 * Makes the comment endpoints callable through `service` and `checked`, and shapes their arguments
 * on the way. Reads choose between two endpoints on each call by `type`, which is taken out of the
 * query and not sent. Calls that need only a comment id accept it bare and wrap it with
 * toCommentId.
 */
import { checked } from '@/services/checked';
import { deleteOnce } from '@/services/deleteOnce';
import { service } from '@/services/service';

import {
  type CommentsQuery,
  type CommentsVersion,
  deleteACommentApi,
  downVoteACommentApi,
  type EditedComment,
  getCommentsApi,
  getCommentsZRKApi,
  getMentionSuggestionApi,
  getReportCommentRecordsApi,
  getSubCommentsApi,
  getSubCommentsZRKApi,
  likeACommentApi,
  replyACommentApi,
  reportACommentApi,
  type SubCommentsQuery,
  submitACommentApi,
  updateACommentApi,
  upVoteACommentApi,
} from './commentApis';

/**
 * Lets callers pass a bare id: 7 becomes { commentId: 7 }.
 */
const toCommentId = (commentId: number) => ({ commentId });

/** Absent ids aren't sent, and neither is 0. */
export const getCommentsService = checked(({ type, commentId, ...query }: CommentsQuery & { type?: CommentsVersion }) =>
  service(type === 'v2' ? getCommentsZRKApi : getCommentsApi)({ ...query, commentId: commentId || undefined }),
);
/**
 * The endpoint is chosen inside the function because `type` is known only at call time; a missing
 * `type` counts as 'v1'. commentId is the parent here, so it stays in `query` and is passed on
 * unchanged, unlike replyCommentId.
 */
export const getSubCommentsService = checked(
  ({ type, replyCommentId, ...query }: SubCommentsQuery & { type?: CommentsVersion }) =>
    service(type === 'v2' ? getSubCommentsZRKApi : getSubCommentsApi)({
      ...query,
      replyCommentId: replyCommentId || undefined,
    }),
);

export const submitACommentService = checked(service(submitACommentApi));
export const replyACommentService = checked(service(replyACommentApi));
/** A photo or an item that is left out is removed from the comment. */
export const updateACommentService = checked(
  service(updateACommentApi, ({ commentId, comment, image, productId }: EditedComment) => ({
    commentId,
    comment: comment || null,
    image: image || null,
    productId: productId || null,
  })),
);
export const deleteACommentService = deleteOnce(checked(service(deleteACommentApi, toCommentId)));
export const likeACommentService = checked(service(likeACommentApi, toCommentId));
export const upVoteACommentService = checked(service(upVoteACommentApi, toCommentId));
export const downVoteACommentService = checked(service(downVoteACommentApi, toCommentId));

export const getMentionSuggestionService = checked(service(getMentionSuggestionApi, (prefix: string) => ({ prefix })));
export const getReportCommentRecordsService = checked(service(getReportCommentRecordsApi));

/**
 * Kept private because the exported function takes the id and text as separate arguments and
 * builds the request from them.
 */
const reportComment = checked(service(reportACommentApi));
export const reportACommentService = (commentId: number, description: string) =>
  reportComment({ commentId, description });
