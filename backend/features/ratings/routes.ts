/*
 * Lists the badges and takes a rating from either side of a sale. The rating is checked against
 * the sale and refused if it's a repeat, then stored, and the rated user is notified. When the
 * buyer rates before the seller has, the seller also gets a request to rate back.
 */
import { getListBadgeSellerRatingBuyerApi, getSellerRatingBuyerApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { nextId } from '../../core/db';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { notify } from '../notifications/notify';
import { pictureUrl } from '../pictures/links';
import { hasRated, saleOf } from '../sales/sales';

import { badges } from './badges';

const MAX_MESSAGE_LENGTH = 180;

/**
 * An empty list passes, since badges are optional; one unknown id fails the whole list.
 */
const isBadgeList = (ids: unknown): ids is number[] =>
  Array.isArray(ids) && ids.every(id => badges.some(badge => badge.id === id));

export const ratingRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getListBadgeSellerRatingBuyerApi, () =>
    list(
      badges.map(({ id, name, normalPicture, selectedPicture }) => ({
        id,
        name,
        imgNormal: pictureUrl(backend, normalPicture, 'sm'),
        imgSelected: pictureUrl(backend, selectedPicture, 'sm'),
      })),
    ),
  );

  route(app, getSellerRatingBuyerApi, ({ body, me }) => {
    const { rating: stars = 0, badges: badgeIds, message } = body;
    const sale = saleOf(db, body.conversationId, me);
    const { conversationId, itemId, sellerId, buyerId } = sale;
    // The roles come from the sale, not from the request, so toUserId has to name the other party.
    const raterBought = me.id === buyerId;
    const ratedId = raterBought ? sellerId : buyerId;
    const isMessageValid = typeof message === 'string' && message.length <= MAX_MESSAGE_LENGTH;
    // Missing stars default to 0, which isn't in the list; 4.5 and the text '5' fail as well. The
    // message may be empty but must be a string.
    if (body.toUserId !== ratedId || ![1, 2, 3, 4, 5].includes(stars) || !isBadgeList(badgeIds) || !isMessageValid) {
      throw new Refusal(400, 'Đánh giá không hợp lệ');
    }
    // Each side rates a sale once. This has to run before the push, which would make the new
    // rating count as the earlier one.
    if (hasRated(db, sale, me.id)) {
      throw new Refusal(409, 'Bạn đã đánh giá giao dịch này rồi');
    }
    // A blank message is stored as undefined, so it doesn't count as a written rating in the
    // public profile.
    db.ratings.push({
      id: nextId(db.ratings),
      itemId,
      conversationId,
      raterBought,
      raterId: me.id,
      ratedId,
      stars,
      badgeIds,
      message: message.trim() || undefined,
      createdAt: new Date(),
    });

    // Worked out after the push, so a seller's own new rating counts and they aren't asked to
    // rate. It is true only when the buyer rates first.
    const asksForRating = !hasRated(db, sale, sellerId);
    // isOnlyListed is set exactly when the seller also gets the second notification below about
    // the same rating.
    notify(backend, ratedId, {
      kind: 'RECEIVE_RATING',
      title: `${me.fullname} đã đánh giá bạn`,
      text: message.trim(),
      isOnlyListed: asksForRating,
      cornerImage: me.avatar,
      data: {
        rating: stars,
        badge: badges.filter(({ id }) => badgeIds.includes(id)).map(({ selectedPicture }) => selectedPicture),
      },
    });
    if (asksForRating) {
      // Only a buyer's rating gets here, so `me` is the buyer and sellerId the rated user. The
      // item may have been deleted since the sale, hence the search in both lists.
      notify(backend, sellerId, {
        kind: 'YOUR_PRODUCT_SOLD',
        title: 'Mặt hàng của bạn đã được bán',
        text: `${me.fullname} đã xác nhận mua và đánh giá bạn. Hãy đánh giá lại nhé!`,
        image: [...db.items, ...db.deletedItems].find(({ id }) => id === itemId)?.pictures[0]?.imageName,
        cornerImage: me.avatar,
        data: { conversationId, productId: itemId, userId: me.id, fullname: me.fullname, avatar: me.avatar },
      });
    }
    return ok();
  });
};
