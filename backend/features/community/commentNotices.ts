/*
 * Works out who should hear about a new comment and sends each of them one notice. The thread's
 * author, the parent's author and the mentioned people are collected with a reason, then the
 * writer and those who muted or blocked are passed over.
 */
import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import { isBlockedBetween } from '../blocks/blocks';
import { notify } from '../notifications/notify';

import { anonymousNameOf, findByAnonymousId } from './anonymity';
import type { Thread, ThreadComment } from './records';
import { isAnonymous } from './threads';

const MENTION = /@\[([^\]]*)\]\((\d+)\)/g;

const withoutMarkup = (text: string) => text.replace(MENTION, '@$1');

/** Tells those whom a new comment concerns, each once. An anonymous writer stays anonymous. */
export function notifyOfComment(backend: Backend, thread: Thread, comment: ThreadComment, writer: Person): void {
  const { db } = backend;
  const name = isAnonymous(thread) ? anonymousNameOf(thread, writer.id) : writer.fullname;
  const parent = db.threadComments.find(({ id }) => id === comment.parentId);
  const mentionedIds = [...comment.text.matchAll(MENTION)].map(([, , id]) =>
    // Replies in an anonymous thread mention a pseudonym.
    isAnonymous(thread) ? (findByAnonymousId(thread, id) ?? Number(id)) : Number(id),
  );
  // A later entry replaces the reason of an earlier one with the same id, so a mention wins over a
  // reply, and a reply over owning the thread.
  const reasons = new Map<number, string>([
    [thread.authorId, 'đã bình luận về bài viết của bạn'],
    ...(parent ? [[parent.authorId, 'đã đáp lại bình luận của bạn'] as const] : []),
    ...mentionedIds.map(id => [id, 'đã nhắc đến bạn trong một bình luận'] as const),
  ]);
  // A block inside an anonymous thread counts in one direction: the receiver must have blocked the
  // writer.
  const isUnwanted = (personId: number) =>
    personId === writer.id ||
    thread.mutedBy.includes(personId) ||
    thread.blockedBy.includes(personId) ||
    isBlockedBetween(db, personId, writer.id) ||
    db.anonymousBlocks.some(
      ({ threadId, blockerId, blockedId }) =>
        threadId === thread.id && blockerId === personId && blockedId === writer.id,
    );
  for (const [personId, reason] of reasons) {
    if (isUnwanted(personId)) continue;
    notify(backend, personId, {
      kind: 'FORUM_THREAD_COMMENT',
      title: `${name} ${reason}`,
      text: withoutMarkup(comment.text) || 'Đã gửi một hình ảnh',
      image: isAnonymous(thread) ? thread.imageNames[0] : writer.avatar,
      data: { threadId: thread.id, commentId: comment.id, parentCommentId: comment.parentId },
    });
  }
}
