import { toMentionMarkup } from '@/components/inputs/mentions/mentionText';
import type { ForumComment } from '@/models/ForumComment';
import { replyACommentService, submitACommentService, updateACommentService } from '@/services/forum/commentServices';
import { userProfileIdSelector } from '@/state/selectors';
import { store } from '@/state/store';

import { isSameId, isSubComment } from '../../tree/commentRows';

import type { CommentDraft } from './useCommentDraft';

const isOwn = ({ isOwner, userId }: ForumComment) =>
  isOwner || isSameId(userId, userProfileIdSelector.selector(store.getState()));

/** Replies go one level deep, so an answer to a reply names its author instead. */
function toAnswer(text: string, target: ForumComment) {
  if (!isSubComment(target)) {
    return { comment: text, parentCommentId: target.id };
  }
  const { userId = 0, fullname = '', parentCommentId } = target;
  return {
    comment: isOwn(target) ? text : `${toMentionMarkup({ id: userId, name: fullname })} ${text}`,
    parentCommentId: Number(parentCommentId),
  };
}

/** Sends the draft as an edit, an answer or a new comment. */
export async function sendComment(draft: CommentDraft, threadId: number): Promise<ForumComment | undefined> {
  const { text, photo, item, replyTo, editting } = draft;
  const attached = { ...(photo && { image: photo.imageName }), ...(item && { productId: item.id }) };

  if (editting) {
    const { data } = await updateACommentService({ commentId: editting.id, comment: text, ...attached });
    return data?.updatedComment;
  }
  const { data } = await (replyTo
    ? replyACommentService({ threadId, ...toAnswer(text, replyTo), ...attached })
    : submitACommentService({ threadId, comment: text, ...attached }));
  const comment = data?.createdComment;
  return comment && isSubComment(comment) === !!replyTo ? comment : undefined;
}
