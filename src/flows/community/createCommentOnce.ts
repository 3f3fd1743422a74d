import { type ApiError, isRejected } from '@/models/ApiError';
import type { ForumComment } from '@/models/ForumComment';
import { userProfileIdSelector } from '@/state/selectors';
import { store } from '@/state/store';

/** How far the phone's clock may be ahead of the backend's. */
const CLOCK_TOLERANCE_MS = 5 * 60_000;

/** When the comments that got no answer were first sent, by their requests. */
const unanswered = new Map<string, number>();

/** The comments whose answers have arrived, each as its kind and its id: a lost answer was about another one. */
const answered = new Set<string>();

export const isOwnComment = ({ isOwner, userId }: ForumComment): boolean =>
  isOwner || (userId !== undefined && String(userId) === String(userProfileIdSelector.selector(store.getState())));

/**
 * Creates a comment on a thread or an item. If it is sent again because its answer was lost, it may exist already:
 * `getNewest` loads the comments among which it would be.
 */
export async function createCommentOnce<Comment extends ForumComment>(
  request: { comment: string },
  create: () => Promise<{ data?: { createdComment?: Comment } }>,
  getNewest: () => Promise<{ dataArray?: Comment[] }>,
): Promise<Comment | undefined> {
  const key = JSON.stringify(request);
  // Threads and items, comments and replies may number theirs apart.
  const kind = ['threadId', 'parentCommentId'].filter(field => field in request).join();
  const firstSentAt = unanswered.get(key) ?? Date.now();
  const isEarlier = (other: Comment) =>
    isOwnComment(other) &&
    !answered.has(kind + other.id) &&
    !other.isDeleted &&
    (other.comment ?? '').trim() === request.comment.trim() &&
    Date.parse(other.createdAt ?? '') > firstSentAt - CLOCK_TOLERANCE_MS;

  try {
    const earlier = unanswered.has(key) ? (await getNewest()).dataArray?.find(isEarlier) : undefined;
    const comment = earlier ?? (await create()).data?.createdComment;
    unanswered.delete(key);
    answered.add(kind + comment?.id);
    return comment;
  } catch (error) {
    if (!isRejected(error as ApiError)) {
      unanswered.set(key, firstSentAt);
    }
    throw error;
  }
}
