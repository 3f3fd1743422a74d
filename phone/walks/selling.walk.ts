/** @with-accounts */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { openConversation } from '../../backend/features/chat/conversations';
import { closeSale } from '../../backend/features/sales/sales';
import { addConversation } from '../../e2e/conversation';
import { backend, enterAsGuest, openSignIn, press, see, seeNo, signIn, tap, typeText } from '../harness';
import { firebase } from '../native/firebase';

/**
 * Fills in the rating form, which has to be open already. Seller and buyer get the same form, so
 * both halves of the walk use this and differ only in the reason.
 */
async function rate(reason: string) {
  await tap('5 sao');
  await tap('Đúng giờ');
  await typeText('Viết lý do của bạn (tùy chọn)', reason);
  await press('Gửi đánh giá');
}

// One person plays both roles: first they sell an item to the buyer in the conversation, then they
// buy one from that same buyer. The roles are told apart in the ratings by raterBought.
test('a seller closes a sale and rates the buyer, then confirms a purchase of their own', async () => {
  const { db } = backend;
  const { conversation, buyer, seller } = addConversation(backend, 3);
  await enterAsGuest();
  await openSignIn();
  await signIn(seller.phoneNumber);

  // The conversation's id is sent as text, and tapping the message opens the chat with the button
  // to close the sale.
  firebase.tapNotification({ messageId: 'chat', data: { action: 'CHAT', conversationId: String(conversation.id) } });
  await press('Đã bán');
  await see('Chọn người đã mua mặt hàng');
  await tap(buyer.fullname);
  await press('Xác nhận đã bán');
  // The seller states both that the goods were handed over and that the money was received before
  // confirming.
  await tap('Tôi đã giao hàng cho người mua.');
  await tap('Tôi đã nhận tiền từ người mua.');
  await press('Tôi chắc chắn');
  await rate('Hẹn đúng giờ');
  await see('Chúc mừng bạn đã bán thành công!');
  // The badge tapped in the form, "Đúng giờ", is stored by its id, 2.
  expect(db.ratings.at(-1)).toMatchObject({ ratedId: buyer.id, stars: 5, badgeIds: [2], message: 'Hẹn đúng giờ' });

  // Now an item that the former buyer has on sale, so that the roles are reversed.
  const purchase = db.items.find(
    ({ sellerId, statusId }) => sellerId === buyer.id && statusId === PRODUCT_STATUS.DANG_BAN,
  )!;
  // The sale is closed on the backend, as its seller is not the one using the app. The signed-in
  // person is named as the buyer and has to be asked to confirm.
  closeSale(backend, purchase, openConversation(db, purchase, seller.id));
  await tap('Đóng');
  await press('Tôi là người mua');
  await rate('Đồ như mới');
  await see('Chúc mừng bạn đã mua thành công!');
  await tap('Đóng');
  await see(/^#1 /);
  await seeNo('Bạn là người mua mặt hàng này?');
  expect(db.ratings.at(-1)).toMatchObject({ itemId: purchase.id, raterBought: true, message: 'Đồ như mới' });
});
