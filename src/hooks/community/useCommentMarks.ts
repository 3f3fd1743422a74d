import type { ForumComment } from '@/models/ForumComment';
import { downVoteACommentService, likeACommentService, upVoteACommentService } from '@/services/forum/commentServices';

import { useLike, useVote } from './useMarks';

/** `onChanged` puts the response's values into the comment. Until then the hook shows the user's own change. */
export const useCommentLike = (
  { id, isLiked, likes }: ForumComment,
  onChanged: (mark: Pick<ForumComment, 'isLiked' | 'likes'>) => void,
) =>
  useLike({
    kind: 'commentLike',
    id,
    initial: { isLiked: !!isLiked, likes: likes ?? 0 },
    send: likeACommentService,
    stored: false,
    onSuccess: onChanged,
  });

/** Like `useCommentLike`, for anonymous threads. */
export const useCommentVote = (
  { id, vote, votes }: ForumComment,
  onChanged: (mark: Pick<ForumComment, 'vote' | 'votes'>) => void,
) =>
  useVote({
    kind: 'commentVote',
    id,
    initial: { vote: vote ?? 'NONE', votes: votes ?? 0 },
    sendUp: upVoteACommentService,
    sendDown: downVoteACommentService,
    stored: false,
    onSuccess: onChanged,
  });
