import type { ForumComment } from '@/models/ForumComment';
import { downVoteACommentService, likeACommentService, upVoteACommentService } from '@/services/forum/commentServices';

import { toLikeMark, toVoteMark, useLike, useVote } from './useMarks';

interface CommentSource {
  /** Loads what the backend holds. */
  fetch: (comment: ForumComment) => Promise<ForumComment>;
  /** Puts the response's values into the comment. Until then the hooks show the user's own change. */
  change: (id: number, mark: Partial<ForumComment>) => void;
}

export const useCommentLike = (comment: ForumComment, { fetch, change }: CommentSource) =>
  useLike({
    kind: 'commentLike',
    id: comment.id,
    initial: toLikeMark(comment),
    send: likeACommentService,
    load: async () => toLikeMark(await fetch(comment)),
    stored: false,
    onSuccess: mark => change(comment.id, mark),
  });

/** Like `useCommentLike`, for anonymous threads. */
export const useCommentVote = (comment: ForumComment, { fetch, change }: CommentSource) =>
  useVote({
    kind: 'commentVote',
    id: comment.id,
    initial: toVoteMark(comment),
    sendUp: upVoteACommentService,
    sendDown: downVoteACommentService,
    load: async () => toVoteMark(await fetch(comment)),
    stored: false,
    onSuccess: mark => change(comment.id, mark),
  });
