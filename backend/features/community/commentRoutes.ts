/*
 * Serves the comments of community threads: reading, writing, editing, deleting, liking, voting
 * and suggesting people to mention. New comments and replies share `write`, which stores the
 * record before it informs the open thread and sends notices. New and edited content passes the
 * same `checkContent`. Lists go through `pageFrom`, which can start at a named comment, and
 * records are shaped for the viewer by `commentRecord`.
 */
import * as apis from '@/services/forum/commentApis';

import type { Backend, Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureUrl } from '../pictures/links';
import { isStoredPicture } from '../pictures/pictures';

import { notifyOfComment } from './commentNotices';
import { commentOf, commentRecord, visibleComments } from './comments';
import { toThread } from './live';
import { pageFrom } from './paging';
import type { Thread, ThreadComment } from './records';
import { isAnonymous, isRegistered, scoreOf, threadOf, toggleId, toggleVote } from './threads';

const MAX_LENGTH = 280;
/** An answer to a reply begins with a mention that doesn't count towards the length. */
const ANSWER_PREFIX = /^@\[[^\]]*\]\(\d+\) /;
const MAX_SUGGESTIONS = 20;
/**
 * Sent as `responseCode` when a like was taken back, so the caller can tell this from a like that
 * was added.
 */
export const LIKE_WITHDRAWN = 202;

interface Content {
  comment?: unknown;
  image?: unknown;
  productId?: unknown;
}

/** Checks what a user wrote or attached, and returns it as it is stored. */
function checkContent({ db }: Backend, writer: Person, { comment, image, productId }: Content) {
  const text = comment ?? '';
  // The search includes the seller, so an unknown item and another person's item both end as not
  // found and get the same refusal below.
  const item = db.items.find(({ id, sellerId }) => id === Number(productId) && sellerId === writer.id);
  // The prefix is anchored and removed once, so '@[Lan](12) ' followed by 280 characters passes,
  // while a second mention counts in full.
  if (typeof text !== 'string' || text.replace(ANSWER_PREFIX, '').length > MAX_LENGTH) {
    throw new Refusal(400, 'Nội dung bình luận không hợp lệ');
  }
  if (image && !isStoredPicture(image)) {
    throw new Refusal(400, 'Không tìm thấy hình ảnh này');
  }
  if (productId && !item) {
    throw new Refusal(400, 'Bạn chỉ có thể đính kèm mặt hàng của mình');
  }
  // A picture or an item is enough without text; this check comes last because it needs the
  // results of the others.
  if (!text.trim() && !image && !item) {
    throw new Refusal(400, 'Bình luận chưa có nội dung');
  }
  // All three keys are present even when undefined, which editing relies on to clear old values.
  return { text, imageName: image ? String(image) : undefined, itemId: item?.id };
}

export const commentRoutes: Routes = (app, backend) => {
  const { db } = backend;

  for (const api of [apis.getCommentsApi, apis.getCommentsZRKApi]) {
    route(app, api, ({ query, me }) => {
      const thread = threadOf(backend, query.threadId);
      // A push message may name a reply; the thread then opens at the comment that it answers.
      const anchor = db.threadComments.find(({ id }) => id === Number(query.commentId));
      // If reply 8 answers comment 5, the anchor is 5. A top-level id is used as it is, and a
      // missing one becomes NaN and then undefined, which means no anchor.
      const anchorId = anchor?.parentId ?? (Number(query.commentId) || undefined);
      const { entries, newerNumber, pageable } = pageFrom(visibleComments(db, thread, me), query, anchorId);
      const records = entries.map(comment => commentRecord(backend, thread, comment, me));
      return { ...list(records, pageable), data: { newerCommentNumber: newerNumber } };
    });
  }

  for (const api of [apis.getSubCommentsApi, apis.getSubCommentsZRKApi]) {
    route(app, api, ({ query, me }) => {
      const parent = db.threadComments.find(({ id }) => id === Number(query.commentId));
      const thread = threadOf(backend, parent?.threadId);
      const anchorId = Number(query.replyCommentId) || undefined;
      // The second version leaves the named reply out, where the first one counts it as offset 0.
      const skipped = api === apis.getSubCommentsZRKApi && anchorId ? 1 : 0;
      // With an anchor in the second version, offset '10' is read as 11, and the answer subtracts
      // the 1 again, so the caller sees the offset in its own counting. A missing offset starts
      // from 0.
      const paging = { ...query, offset: String((Number(query.offset) || 0) + skipped) };
      const { entries, pageable } = pageFrom(visibleComments(db, thread, me, parent?.id), paging, anchorId);
      return list(
        entries.map(reply => commentRecord(backend, thread, reply, me)),
        { ...pageable, offset: pageable.offset - skipped },
      );
    });
  }

  function write(thread: Thread, writer: Person, content: Content, parentId?: number) {
    const group = db.groups.find(({ id }) => id === thread.groupId);
    // Membership matters only when the thread belongs to a group that is found.
    if (group && !group.memberIds.includes(writer.id)) {
      throw new Refusal(403, 'Bạn cần tham gia hội để bình luận');
    }
    // `checkContent` throws before anything is stored, so refused content changes neither the
    // comments nor the followers.
    const comment: ThreadComment = {
      ...checkContent(backend, writer, content),
      id: nextId(db.threadComments),
      threadId: thread.id,
      parentId,
      authorId: writer.id,
      likedBy: [],
      votes: {},
      createdAt: new Date(),
    };
    db.threadComments.push(comment);
    // Commenting makes the writer a follower; the check keeps the id from being listed twice.
    if (!thread.followedBy.includes(writer.id)) {
      thread.followedBy.push(writer.id);
    }
    toThread(backend, thread).commentAdded(comment);
    notifyOfComment(backend, thread, comment, writer);
    return { createdComment: commentRecord(backend, thread, comment, writer) };
  }

  route(app, apis.submitACommentApi, ({ body, me }) => ok(write(threadOf(backend, body.threadId), me, body)));

  route(app, apis.replyACommentApi, ({ body, me }) => {
    const thread = threadOf(backend, body.threadId);
    const parent = commentOf(backend, body.parentCommentId);
    // A parent must be a top-level comment of the same thread, so replies never nest deeper than
    // one level.
    if (parent.parentId || parent.threadId !== thread.id) {
      throw new Refusal(400, 'Không thể đáp lại bình luận này');
    }
    return ok(write(thread, me, body, parent.id));
  });

  // Editing and deleting both start here, so the ownership rule is kept in one place.
  function ownCommentOf(commentId: unknown, me: Person): ThreadComment {
    const comment = commentOf(backend, commentId);
    if (comment.authorId !== me.id) {
      throw new Refusal(403, 'Đây không phải là bình luận của bạn');
    }
    return comment;
  }

  route(app, apis.updateACommentApi, ({ body, me }) => {
    const comment = ownCommentOf(body.commentId, me);
    const thread = threadOf(backend, comment.threadId);
    if (isAnonymous(thread)) {
      throw new Refusal(403, 'Không thể sửa bình luận ẩn danh');
    }
    // The check runs before the assignment, so a refused edit leaves the comment as it was. An
    // edit replaces the whole content: one sent without the picture removes the picture.
    Object.assign(comment, checkContent(backend, me, body));
    return ok({ updatedComment: commentRecord(backend, thread, comment, me) });
  });

  route(app, apis.deleteACommentApi, ({ body, me }) => {
    const comment = ownCommentOf(body.commentId, me);
    // The record is only marked, and the open thread is told after that.
    comment.isDeleted = true;
    toThread(backend, threadOf(backend, comment.threadId)).commentDeleted(comment);
    return ok();
  });

  route(app, apis.likeACommentApi, ({ body, me }) => {
    const { likedBy } = commentOf(backend, body.commentId);
    // The toggle comes before `likedBy.length` is read, so the number sent includes this change.
    const isLiked = toggleId(likedBy, me.id);
    // Spreading `false` adds nothing, so the code from `ok` is replaced only for a withdrawn like.
    return { ...ok({ likes: likedBy.length }), ...(!isLiked && { responseCode: LIKE_WITHDRAWN }) };
  });

  const voteApis = [
    [apis.upVoteACommentApi, 'UP'],
    [apis.downVoteACommentApi, 'DOWN'],
  ] as const;
  for (const [api, vote] of voteApis) {
    route(app, api, ({ body, me }) => {
      const comment = commentOf(backend, body.commentId);
      toggleVote(comment, me.id, vote);
      // The vote is changed first, so the live update and the answer both work from the new votes.
      toThread(backend, threadOf(backend, comment.threadId)).commentVoted(comment);
      return ok({ votes: scoreOf(comment) });
    });
  }

  route(app, apis.getMentionSuggestionApi, ({ query, me }) => {
    // A missing prefix becomes an empty string, which every name contains, so the first 20
    // registered people other than the user are suggested. Despite its name, it may match anywhere
    // in a name.
    const prefix = String(query.prefix ?? '').toLowerCase();
    const people = db.people.filter(
      person => person !== me && isRegistered(person) && person.fullname.toLowerCase().includes(prefix),
    );
    // Square brackets enclose the name in a mention's markup, so a name containing them would
    // break the pattern that finds mentions.
    return ok(
      people.slice(0, MAX_SUGGESTIONS).map(({ id, fullname, avatar }) => ({
        userId: id,
        fullname: fullname.replaceAll(/[[\]]/g, ''),
        avatar: pictureUrl(backend, avatar),
      })),
    );
  });
};
