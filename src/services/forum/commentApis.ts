/*
 * Declares the endpoints for reading, writing, voting on and reporting comments, each typed with
 * its request and response. Reading comes in two path variants with identical types, so
 * commentServices can pick one at call time and pass the same query to either. Pages hold their
 * rows in `dataArray`, while single results come in `data`.
 */
import type { ForumComment, MentionSuggestion } from '@/models/ForumComment';
import type { ReportReason } from '@/models/ForumThread';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post, put } from '@/services/endpoint';

/** Anonymous threads use "v2". */
export type CommentsVersion = 'v1' | 'v2';

interface CommentPage {
  limit: number;
  offset: number;
  loadType: 'OLDER' | 'NEWER';
}

export interface CommentsQuery extends CommentPage {
  threadId: number;
  /** The comment from which the page is counted. */
  commentId?: number;
}

/**
 * Here commentId is required and names the parent, whereas in CommentsQuery it is optional and
 * names the starting point; replyCommentId takes over that role.
 */
export interface SubCommentsQuery extends CommentPage {
  /** The comment that the replies answer. */
  commentId: number;
  /** The reply from which the page is counted. */
  replyCommentId?: number;
}

/**
 * Comment pages also carry a number in `data`; reply pages carry rows alone.
 */
type Comments = ResponseEnvelope<{ newerCommentNumber: number }, ForumComment>;
type Replies = ResponseEnvelope<never, ForumComment>;

export const getCommentsApi = get<Comments, CommentsQuery>('/private/forum/thread/get-comments');
export const getCommentsZRKApi = get<Comments, CommentsQuery>('/private/forum/thread/get-comments/v2');
export const getSubCommentsApi = get<Replies, SubCommentsQuery>('/private/forum/thread/get-reply-comments');
export const getSubCommentsZRKApi = get<Replies, SubCommentsQuery>('/private/forum/thread/get-reply-comments/v2');

export interface NewComment {
  threadId: number;
  comment: string;
  /** The name of a stored image. */
  image?: string;
  productId?: number;
}

/**
 * Commenting and replying share this type: the new comment comes back in `data.createdComment`, so
 * a caller can show it without loading the page again.
 */
type CreatedComment = ResponseEnvelope<{ createdComment: ForumComment }>;

export const submitACommentApi = post<CreatedComment, NewComment>('/private/forum/thread/comment');
export const replyACommentApi = post<CreatedComment, NewComment & { parentCommentId: number }>(
  '/private/forum/thread/reply-comment',
);

/**
 * updateACommentService sends null for each empty or missing field, so a caller must pass along
 * the values it wants to keep, not only the changed ones.
 */
export interface EditedComment {
  commentId: number;
  comment?: string | null;
  image?: string | null;
  productId?: number | null;
}

export const updateACommentApi = put<ResponseEnvelope<{ updatedComment: ForumComment }>, EditedComment>(
  '/private/forum/thread/update-comment',
);

/**
 * The whole request for deleting, liking and voting, and a part of the one for reporting.
 */
interface CommentId {
  commentId: number;
}

export const deleteACommentApi = del<ResponseEnvelope, CommentId>('/private/forum/thread/delete-comment');
/** `responseCode` 202 means that the like was taken back. */
export const likeACommentApi = post<ResponseEnvelope<{ likes: number }>, CommentId>('/private/forum/like-comment');
export const upVoteACommentApi = post<ResponseEnvelope<{ votes: number }>, CommentId>(
  '/private/forum/zrk/upvote-comment',
);
export const downVoteACommentApi = post<ResponseEnvelope<{ votes: number }>, CommentId>(
  '/private/forum/zrk/downvote-comment',
);

/** Answers with its list in `data`. */
export const getMentionSuggestionApi = get<ResponseEnvelope<MentionSuggestion[]>, { prefix: string }>(
  '/private/forum/getTagMembers',
);

export const getReportCommentRecordsApi = get<ResponseEnvelope<never, ReportReason>>(
  '/private/forum/get-comment-report-types',
);
export const reportACommentApi = post<ResponseEnvelope, CommentId & { description: string }>(
  '/private/forum/thread/report-comment',
);
