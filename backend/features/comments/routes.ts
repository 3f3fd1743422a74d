/*
 * Serves the comments on items: listing, writing, replying, voting and deleting. Comments sit in
 * one array in the order of writing, and a reply points to its parent, one level deep. Both ways
 * of writing end in `write`, which checks, stores, notifies and answers in this order. Records
 * leave through `toModel`, which adds what depends on the viewer and hides deleted text.
 */
import type { ProductCommentModel } from '@/models/ProductCommentModel';
import * as apis from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { isBlockedBetween } from '../blocks/blocks';
import { type Notice, notify } from '../notifications/notify';
import { pictureUrl } from '../pictures/links';
import type { Item } from '../products/records';
import { itemOf } from '../products/routes';

import type { ItemComment } from './records';

const MAX_COMMENT_LENGTH = 240;

/**
 * Two UP and one DOWN give 1; a comment without votes gives 0.
 */
const scoreOf = ({ votes }: ItemComment) =>
  Object.values(votes).reduce((sum, vote) => sum + (vote === 'UP' ? 1 : -1), 0);

export const commentRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // Deleted replies are included, so they still count and still appear in the list.
  const repliesTo = ({ id }: ItemComment) => db.itemComments.filter(({ parentId }) => parentId === id);

  function commentOf(commentId: unknown): ItemComment {
    // Ids from a query are text, hence `Number`. A missing id becomes NaN, which equals nothing,
    // and ends in the 404.
    const comment = db.itemComments.find(({ id }) => id === Number(commentId));
    if (!comment) {
      throw new Refusal(404, 'Bình luận không còn tồn tại');
    }
    return comment;
  }

  // A reply carries its parent's id and a top-level comment carries its number of replies, never
  // both. `vote` is undefined when the viewer hasn't voted.
  function toModel(comment: ItemComment, viewer: Person): ProductCommentModel {
    const { id, parentId, authorId, text, isDeleted = false, votes, createdAt } = comment;
    const author = db.people.find(person => person.id === authorId);
    return {
      id,
      ...(parentId ? { parentCommentId: parentId } : { replyCommentNumber: repliesTo(comment).length }),
      comment: isDeleted ? '' : text,
      userId: authorId,
      fullname: author?.fullname,
      avatar: pictureUrl(backend, author?.avatar),
      createdAt: createdAt.toISOString(),
      isDeleted,
      vote: votes[viewer.id],
      votes: scoreOf(comment),
    };
  }

  // Relies on the input being oldest first. `map` makes a new array, so `reverse` doesn't disturb
  // the stored order.
  const newestFirst = (comments: ItemComment[], viewer: Person) =>
    comments.map(each => toModel(each, viewer)).reverse();

  /** Tells the author of the comment that was answered, and the seller. */
  function tellOthers(item: Item, { text }: ItemComment, author: Person, parent?: ItemComment) {
    const image = item.pictures[0]?.imageName;
    const data = { productId: item.id, productName: item.name, thumbImage: image };
    const tell = (personId: number, kind: Notice['kind'], title: string) =>
      notify(backend, personId, {
        kind,
        title,
        text: `${author.fullname}: ${text}`,
        image,
        cornerImage: author.avatar,
        data,
      });
    if (parent && parent.authorId !== author.id) {
      tell(parent.authorId, 'NEW_REPLY_YOUR_COMMENT', 'Có người đáp lại bình luận của bạn');
    }
    // The seller is skipped as the writer, and also as the author of the parent, who was dealt
    // with above. If person 2 answers a comment by seller 1, the seller gets just the reply
    // notice.
    if (![author.id, parent?.authorId].includes(item.sellerId)) {
      const kind = item.sellingType === 'BIDDING' ? 'NEW_COMMENT_BIDDING' : 'NEW_COMMENT_FOR_PRODUCT';
      tell(item.sellerId, kind, `Bình luận mới về "${item.name}"`);
    }
  }

  function write(item: Item, author: Person, text: unknown, parent?: ItemComment) {
    if (isBlockedBetween(db, author.id, item.sellerId)) {
      throw new Refusal(403, 'Bạn không thể bình luận về mặt hàng của người dùng này');
    }
    // Blankness is tested on the trimmed text, but the length counts surrounding spaces, because
    // the text is stored untrimmed.
    if (typeof text !== 'string' || !text.trim() || text.length > MAX_COMMENT_LENGTH) {
      throw new Refusal(400, 'Nội dung bình luận không hợp lệ');
    }
    const id = nextId(db.itemComments);
    const comment: ItemComment = {
      id,
      itemId: item.id,
      parentId: parent?.id,
      authorId: author.id,
      text,
      votes: {},
      createdAt: new Date(),
    };
    // Everything that can refuse the comment in this function comes before this line, so a refused
    // one leaves no trace and notifies nobody.
    db.itemComments.push(comment);
    tellOthers(item, comment, author, parent);
    return { createdComment: toModel(comment, author) };
  }

  route(app, apis.getCommentsOfProductApi, ({ query, me }) => {
    const { id } = itemOf(backend, query.productId);
    // The total covers replies and deleted comments, while the page holds top-level ones only: two
    // comments with three replies give `commentNumber` 5 and two entries to page through.
    const all = db.itemComments.filter(({ itemId }) => itemId === id);
    const topLevel = all.filter(({ parentId }) => !parentId);
    return { ...page(newestFirst(topLevel, me), query), data: { commentNumber: all.length } };
  });

  route(app, apis.getSubCommentsOfProductApi, ({ query, me }) =>
    page(newestFirst(repliesTo(commentOf(query.commentId)), me), query),
  );

  route(app, apis.submitACommentOfProductApi, ({ body, me }) =>
    ok(write(itemOf(backend, body.productId), me, body.comment)),
  );

  route(app, apis.submitASubCommentOfProductApi, ({ body, me }) => {
    const item = itemOf(backend, body.productId);
    const parent = commentOf(body.parentCommentId);
    // Keeps the tree two levels deep and a reply on the same item as its parent.
    if (parent.parentId || parent.itemId !== item.id) {
      throw new Refusal(400, 'Không thể đáp lại bình luận này');
    }
    return ok(write(item, me, body.comment, parent));
  });

  // `as const` keeps 'UP' and 'DOWN' as literal types, which `votes` requires.
  const voteApis = [
    [apis.upvoteCommentOfProductApi, 'UP'],
    [apis.downvoteCommentOfProductApi, 'DOWN'],
  ] as const;
  for (const [api, vote] of voteApis) {
    route(app, api, ({ body, me }) => {
      const comment = commentOf(body.commentId);
      // One entry per voter means one vote per person. From no vote, UP gives 1, then DOWN
      // overwrites it and gives -1, and DOWN again removes it and gives 0.
      if (comment.votes[me.id] === vote) {
        delete comment.votes[me.id];
      } else {
        comment.votes[me.id] = vote;
      }
      // The app lays this over the comment, so a withdrawn vote must be spelled out.
      return ok({ vote: comment.votes[me.id] ?? 'NONE', votes: scoreOf(comment) });
    });
  }

  route(app, apis.deleteCommentOfProductApi, ({ body, me }) => {
    const comment = commentOf(body.commentId);
    if (comment.authorId !== me.id) {
      throw new Refusal(403, 'Bạn chỉ có thể xoá bình luận của mình');
    }
    // The record stays in the array, so its replies keep their parent and the counts don't change.
    comment.isDeleted = true;
    return ok();
  });
};
