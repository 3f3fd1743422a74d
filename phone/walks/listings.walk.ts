/*
 * Walks a seller through two items: a hidden one is deleted from the management tab, and one that
 * is on sale is boosted from its statistics screen. The second item is picked from the sample data
 * before the app is entered.
 */
import { act } from '@testing-library/react-native';

import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, enterAsGuest, openSignIn, press, see, signIn, tap } from '../harness';

test('a seller deletes a hidden item, and boosts another from its statistics', async () => {
  const { id } = backend.db.items.find(item => item.sellerId === 1 && item.statusId === PRODUCT_STATUS.DANG_BAN)!;
  await enterAsGuest();
  await openSignIn();
  await signIn('0900000001');
  await tap('Quản lý');
  // The count has to start with 1 to 9, so the tab is not tapped while it still shows "(0)".
  await tap(/^Bị ẩn \([1-9]/);
  await press('Xoá');
  await see('Đã xoá thành công!');

  // Navigation from outside the components changes their state, hence act. Only the item's id is
  // passed, so the screen has to manage with that.
  act(() => NavigationServices.navigate('StatisticAProduct', { productForBoost: { id } }));
  await press('Đẩy tin');
  await see('Còn 3 lượt đẩy tin');
  await press('Sử dụng ngay');
  await press('Tôi đồng ý');
  await see('Sản phẩm đang được đẩy tin');
});
