/*
 * Sends a seller a notice that proposes free bargaining for one item, with names taken from the
 * item's detail view.
 */
import type { Backend } from '../../core/backend';
import { notify } from '../notifications/notify';
import { itemDetail } from '../products/itemDetail';
import type { Item } from '../products/records';

/** Invites the seller to switch the item to free bargaining. */
export function suggestPublicOffers(backend: Backend, item: Item): void {
  const { productName, categoryName: cate, conditionName: condition } = itemDetail(backend, item).product;
  // Stays a stored name: notify makes the URL itself for the push and keeps the name in the list
  // entry.
  const thumbImage = item.pictures[0]?.imageName;
  notify(backend, item.sellerId, {
    kind: 'PUBLIC_OFFER_CONVERT',
    title: 'Chưa gặp được giá ưng ý?',
    text: `Thử để người mua tự do trả giá ${item.name}.`,
    image: thumbImage,
    data: { productId: item.id, productName, thumbImage, cate, condition },
  });
}
