/*
 * Turns a draft into a service call and returns the resulting comment, or undefined. An edit goes
 * straight to the update service. A new comment or an answer goes through createCommentOnce, which
 * receives the content, the call that posts it and a loader for recent comments that carry the
 * same attachments.
 */
import { toMentionMarkup } from '@/components/inputs/mentions/mentionText';
import { createCommentOnce, isOwnComment } from '@/flows/community/createCommentOnce';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import { replyACommentService, submitACommentService, updateACommentService } from '@/services/forum/commentServices';

import { type CommentRow, isSubComment } from '../../tree/commentRows';
import { createCommentSource } from '../../tree/commentSource';

import type { CommentDraft } from './useCommentDraft';

const toComment = ({ comment }: CommentRow) => comment;

/** Replies go one level deep, so an answer to a reply names its author instead. */
function toAnswer(text: string, target: ForumComment) {
  if (!isSubComment(target)) {
    return { comment: text, parentCommentId: target.id };
  }
  const { userId = 0, fullname = '', parentCommentId } = target;
  // Answering reply 9 of user 5 under comment 3 sends parentCommentId 3, with a mention of user 5
  // before the text. One's own reply gets no mention.
  return {
    comment: isOwnComment(target) ? text : `${toMentionMarkup({ id: userId, name: fullname })} ${text}`,
    parentCommentId: Number(parentCommentId),
  };
}

/** Sends the draft as an edit, an answer or a new comment. */
export async function sendComment(
  draft: CommentDraft,
  thread: Pick<ForumThread, 'id' | 'isZrk'>,
): Promise<ForumComment | undefined> {
  const { text, photo, item, replyTo, editting } = draft;
  // Adds a key only for what is attached, so a draft without a photo sends no image field at all.
  const attached = { ...(photo && { image: photo.imageName }), ...(item && { productId: item.id }) };

  // An edit is settled first, so replyTo plays no part in it.
  if (editting) {
    const { data } = await updateACommentService({ commentId: editting.id, comment: text, ...attached });
    return data?.updatedComment;
  }

  const content = { threadId: thread.id, comment: text, ...attached };
  const answer = replyTo && { ...content, ...toAnswer(text, replyTo) };
  const { getNewest, getReplies } = createCommentSource(thread);
  const comment = await createCommentOnce(
    answer ?? content,
    () => (answer ? replyACommentService(answer) : submitACommentService(content)),
    async () => {
      // An answer is looked for among its parent's replies, a new comment among the thread's
      // newest ones.
      const newest = answer ? await getReplies(answer.parentCommentId) : (await getNewest()).rows.map(toComment);
      // A null image is turned into undefined, so that it equals the missing imageName of a draft
      // without a photo.
      const hasSameAttached = ({ image, productInfo }: ForumComment) =>
        (image ?? undefined) === photo?.imageName && productInfo?.productId === item?.id;
      return { dataArray: newest.filter(hasSameAttached) };
    },
  );
  // Returns the comment only if its level fits the draft: a reply for an answer, a top-level
  // comment otherwise.
  return comment && isSubComment(comment) === !!replyTo ? comment : undefined;
}
