/*
 * Handles what happens once an item is sold: the seller lists the people who chatted about it and
 * picks the buyer, and the buyer is then asked for a rating or denies the purchase. The seller's
 * requests go through ownItem, the buyer's through purchaseOf, so each handler starts with a
 * checked item or sale. Closing a sale moves the item to DA_BAN; a denial moves it to
 * DA_BAN_VA_CHUA_CHON_NGUOI_MUA, from which the seller can close it again.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { imNotBuyerApi } from '@/services/chat/chatApis';
import * as apis from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { setLockStatus } from '../chat/cards/requests';
import { conversationOf, conversationsAbout } from '../chat/conversations';
import { nameOf } from '../chat/inbox';
import { notify } from '../notifications/notify';
import { resultOf } from '../orders/orders';
import { pictureUrl } from '../pictures/links';
import { priceOf } from '../products/itemRecord';
import { itemOf } from '../products/routes';

import { closeSale, hasRated, personOf, saleOf } from './sales';

const { DANG_BAN, DA_BAN_VA_CHUA_CHON_NGUOI_MUA } = PRODUCT_STATUS;

export const saleRoutes: Routes = (app, backend) => {
  const { db } = backend;

  const avatarOf = (personId: number) => pictureUrl(backend, personOf(db, personId)?.avatar);

  // Returns the item to its seller and refuses others with a 403, so callers needn't compare ids
  // again.
  function ownItem(productId: unknown, me: Person) {
    const item = itemOf(backend, productId);
    if (item.sellerId !== me.id) {
      throw new Refusal(403, 'Đây không phải mặt hàng của bạn');
    }
    return item;
  }

  // Two refusals are possible: saleOf gives outsiders a 404, and the seller, who does belong to
  // the sale, gets a 403 here.
  function purchaseOf(conversationId: unknown, me: Person) {
    const sale = saleOf(db, conversationId, me);
    if (sale.buyerId !== me.id) {
      throw new Refusal(403, 'Bạn không phải người mua của giao dịch này');
    }
    // The seller may have deleted the item since.
    return { sale, item: [...db.items, ...db.deletedItems].find(({ id }) => id === sale.itemId)! };
  }

  route(app, apis.getListChatInProductDetailApi, ({ query, me }) => {
    const candidates = conversationsAbout(db, ownItem(query.productId, me)).map(({ id, buyerId }) => ({
      id,
      userId: buyerId,
      fullname: nameOf(db, buyerId),
      avatar: avatarOf(buyerId),
    }));
    return page(candidates, query);
  });

  route(app, apis.markAsSoldProduct2Api, ({ body: { productId, buyerId }, me }) => {
    const item = ownItem(productId, me);
    // An item in DA_BAN is refused, so a sale can't be closed twice. After a denial the second
    // status lets the seller through.
    if (item.statusId !== DANG_BAN && item.statusId !== DA_BAN_VA_CHUA_CHON_NGUOI_MUA) {
      throw new Refusal(400, 'Mặt hàng này không còn được bán');
    }
    const chosen = conversationsAbout(db, item).find(each => each.buyerId === buyerId);
    // No buyerId means a sale to somebody outside the chats, which is allowed. An id that matches
    // no conversation is an error and must not pass as such a sale.
    if (buyerId !== undefined && !chosen) {
      throw new Refusal(400, 'Người này chưa nhắn tin về mặt hàng');
    }
    closeSale(backend, item, chosen);
    return ok();
  });

  route(app, apis.getUnrateProductSoldToBuyerApi, ({ me }) => {
    // The seller's own rating doesn't take a sale off this list, because hasRated is asked about
    // the buyer.
    const unrated = db.sales.filter(sale => sale.buyerId === me.id && !hasRated(db, sale, me.id));
    // Asks about one sale at a time, the oldest, as db.sales is stored in that order. The next one
    // comes up after this one is rated or denied.
    return list(
      unrated.slice(0, 1).map(({ conversationId, sellerId }) => ({ conversationId, sellerUserId: sellerId })),
    );
  });

  route(app, apis.getBuyerConifrmDetailApi, ({ query, me }) => {
    const { item } = purchaseOf(query.conversationId, me);
    return {
      ...list<{ imageUrl: string }>(
        item.pictures.map(({ imageName }) => ({ imageUrl: pictureUrl(backend, imageName) })),
      ),
      data: {
        productName: item.name,
        price: priceOf(db, item),
        regularPrice: item.regularPrice,
        sellerName: nameOf(db, item.sellerId),
        sellerAvatar: avatarOf(item.sellerId),
      },
    };
  });

  // The sale and the seller's rating are void; the item stays sold, and the seller is asked for the real buyer.
  route(app, imNotBuyerApi, ({ body, me }) => {
    const { sale, item } = purchaseOf(body.conversationId, me);
    // Both refusals come before the first change, so a refused denial leaves the sale, the ratings
    // and the item as they were.
    if (hasRated(db, sale, me.id)) {
      throw new Refusal(409, 'Bạn đã xác nhận mua mặt hàng này');
    }
    // A successful order proves the purchase, whatever the buyer says now.
    if (db.orders.some(order => order.conversationId === sale.conversationId && resultOf(order) === 'SUCCESS')) {
      throw new Refusal(409, 'Bạn đã mua mặt hàng này qua Morvani');
    }
    db.sales = db.sales.filter(other => other !== sale);
    // The buyer hasn't rated, as checked above, so this drops the rating that the seller may have
    // given.
    db.ratings = db.ratings.filter(({ conversationId }) => conversationId !== sale.conversationId);
    item.statusId = DA_BAN_VA_CHUA_CHON_NGUOI_MUA;
    // Lifts the lock that closeSale put on this chat.
    setLockStatus(backend, conversationOf(db, sale.conversationId, me), undefined);
    notify(backend, sale.sellerId, {
      kind: 'CHOOSE_BUYER',
      title: 'Chọn lại người mua',
      text: `${me.fullname} cho biết không mua "${item.name}". Bạn đã bán cho ai?`,
      image: item.pictures[0]?.imageName,
      cornerImage: me.avatar,
      data: { productId: item.id },
    });
    return ok();
  });
};
