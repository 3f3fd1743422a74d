/*
 * Finds stored comments of community threads and shapes them into what one viewer gets to see.
 * visibleComments picks a single level of a thread, either its top-level comments or the replies
 * to one parent, and commentRecord turns a comment into a record, calling visibleComments for the
 * replies beneath it. An anonymous thread yields derived identities and votes, while an ordinary
 * one yields the author's real id, name, avatar and likes.
 */
import type { CommentProduct, ForumComment } from '@/models/ForumComment';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { distanceBetween } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { areaOf, priceOf } from '../products/itemRecord';

import { anonymousIdOf, anonymousNameOf } from './anonymity';
import type { Thread, ThreadComment } from './records';
import { isAnonymous, isListed, personById, scoreOf } from './threads';

/**
 * Takes the id as it came with the request: Number() lets '5' and 5 find the same comment, and
 * text that isn't a number becomes NaN, which equals no id and ends in the 404. A deleted comment
 * is treated like one that never existed.
 */
export function commentOf({ db }: Backend, commentId: unknown): ThreadComment {
  const comment = db.threadComments.find(({ id, isDeleted }) => id === Number(commentId) && !isDeleted);
  if (!comment) {
    throw new Refusal(404, 'Bình luận không còn tồn tại');
  }
  return comment;
}

/** Whether the viewer has blocked the author of an anonymous comment. */
const isHiddenFrom = ({ anonymousBlocks }: Db, viewer: Person, { threadId, authorId }: ThreadComment) =>
  anonymousBlocks.some(
    block => block.threadId === threadId && block.blockerId === viewer.id && block.blockedId === authorId,
  );

/** The comments of a thread that the viewer sees, or the replies to one of them, newest first. */
export const visibleComments = (db: Db, thread: Thread, viewer: Person, parentId?: number): ThreadComment[] =>
  db.threadComments
    .filter(each => each.threadId === thread.id && each.parentId === parentId)
    .filter(each => isListed(thread, each) && !isHiddenFrom(db, viewer, each))
    .reverse();

/**
 * Gives undefined when the item is gone, so the comment still shows without its product. The
 * distance starts from the viewer's current district and stays undefined if none is current or
 * known.
 */
function productInfoOf(backend: Backend, itemId: number, viewer: Person): CommentProduct | undefined {
  const { db } = backend;
  const item = db.items.find(({ id }) => id === itemId);
  if (!item) return undefined;
  const district = viewer.districts.find(({ isCurrent }) => isCurrent);
  const from = db.districts.find(({ id }) => id === district?.districtId);
  return {
    productId: item.id,
    productName: item.name,
    thumbImage: pictureUrl(backend, item.pictures[0]?.imageName),
    price: priceOf(db, item),
    distance: from && distanceBetween(from, item),
    areaText: areaOf(db, item),
  };
}

/** A comment as `viewer` sees it. */
export function commentRecord(backend: Backend, thread: Thread, comment: ThreadComment, viewer: Person): ForumComment {
  const { db } = backend;
  const { id, parentId, authorId, text, imageName, itemId, isDeleted = false, createdAt } = comment;
  // Replies form one level only: a comment with a parent gets an empty list, which also ends the
  // recursion below after one step.
  const replies = parentId ? [] : visibleComments(db, thread, viewer, id);
  const common = {
    id,
    // The app takes every record with this key for a reply.
    ...(parentId && { parentCommentId: parentId }),
    comment: isDeleted ? '' : text,
    createdAt: createdAt.toISOString(),
    isDeleted,
    isReported: db.communityReports.some(
      report => report.about === 'comment' && report.id === id && report.personId === viewer.id,
    ),
    ...(!isDeleted && { image: imageName, productInfo: itemId ? productInfoOf(backend, itemId, viewer) : undefined }),
  };
  if (isAnonymous(thread)) {
    return {
      ...common,
      userId: anonymousIdOf(thread, authorId),
      fullname: anonymousNameOf(thread, authorId),
      isOwner: authorId === viewer.id,
      vote: comment.votes[viewer.id] ?? 'NONE',
      votes: scoreOf(comment),
      ...(!parentId && { replyCommentNumber: replies.length }),
    };
  }
  const author = personById(db, authorId);
  // The replies come newest first, so replies[0] is the last one written. With none, the key
  // lastReplyComment is absent altogether.
  return {
    ...common,
    userId: authorId,
    fullname: author?.fullname,
    avatar: pictureUrl(backend, author?.avatar),
    likes: comment.likedBy.length,
    isLiked: comment.likedBy.includes(viewer.id),
    ...(replies[0] && {
      lastReplyComment: {
        ...commentRecord(backend, thread, replies[0], viewer),
        replyCommentNumber: replies.length,
      },
    }),
  };
}
