import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import { sendPush } from '../devices/push';
import { itemDetail } from '../products/itemDetail';
import type { Item } from '../products/records';

/** A push message that invites the seller to switch the item to free bargaining. */
export function suggestPublicOffers(backend: Backend, item: Item, seller: Person): void {
  const { productName, thumbImage, categoryName: cate, conditionName: condition } = itemDetail(backend, item).product;
  sendPush(backend, seller, {
    title: 'Chưa gặp được giá ưng ý?',
    text: `Thử để người mua tự do trả giá ${item.name}.`,
    data: { action: 'PUBLIC_OFFER_CONVERT', productId: item.id, productName, thumbImage, cate, condition },
  });
}
