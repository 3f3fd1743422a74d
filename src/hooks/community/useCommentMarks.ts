import type { ForumComment } from '@/models/ForumComment';
import { downVoteACommentService, likeACommentService, upVoteACommentService } from '@/services/forum/commentServices';

import { useLike, useVote } from './useMarks';

const likeOf = ({ isLiked, likes }: ForumComment) => ({ isLiked: !!isLiked, likes: likes ?? 0 });
const voteOf = ({ vote, votes }: ForumComment) => ({ vote: vote ?? 'NONE', votes: votes ?? 0 });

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
    initial: likeOf(comment),
    send: likeACommentService,
    load: async () => likeOf(await fetch(comment)),
    stored: false,
    onSuccess: mark => change(comment.id, mark),
  });

/** Like `useCommentLike`, for anonymous threads. */
export const useCommentVote = (comment: ForumComment, { fetch, change }: CommentSource) =>
  useVote({
    kind: 'commentVote',
    id: comment.id,
    initial: voteOf(comment),
    sendUp: upVoteACommentService,
    sendDown: downVoteACommentService,
    load: async () => voteOf(await fetch(comment)),
    stored: false,
    onSuccess: mark => change(comment.id, mark),
  });
