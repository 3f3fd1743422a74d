/*
 * Walks a guest through making an offer. A link opens an item that takes public offers, its list
 * of offers has to name someone who made one, and the guest then enters a price, followed by the
 * delivery details. The walk ends in the chat, where the receipt can be opened, with the new offer
 * last in the backend's data.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { backend, enterAsGuest, press, see, typeText } from '../harness';
import { system } from '../native/system';

test('a guest looks at the offers on an item, makes one and lands in the chat', async () => {
  const item = backend.db.items.find(
    each => each.statusId === PRODUCT_STATUS.DANG_BAN && each.sellingType === 'PUBLIC_OFFER',
  )!;
  // Needs an item that already has an offer, since that person's name is looked for in the list
  // below.
  const { personId } = backend.db.offers.find(({ itemId }) => itemId === item.id)!;
  await enterAsGuest();

  system.openLink(`morvani://product/${item.id}`);
  await press('Danh sách trả giá');
  await see(backend.db.people.find(({ id }) => id === personId)!.fullname!);
  await press('Trả giá');
  await typeText('Giá bạn muốn trả', '250000');
  await press('Xác nhận');

  await typeText('Họ và tên người nhận', 'Lê Thị Mai');
  await typeText('Địa chỉ nhận hàng', '12 Lê Lợi');
  await typeText('Số điện thoại người nhận', '0912345678');
  await press('Tiếp tục');
  await press('Xác nhận');
  await see('Xem biên nhận');
  // The price typed as the text "250000" is stored as a number.
  expect(backend.db.offers.at(-1)).toMatchObject({ itemId: item.id, price: 250_000 });
});
