/*
 * Walks a guest through searching, from a suggestion to an opened item. Sorting and filters are
 * judged by the body of the latest search request, and the filters are also changed through the
 * tags above the results. In between, the search is saved as a notification, the filters are
 * reset, and the search is left and started again with another keyword.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, TextInput } from 'react-native';

import { backend, enterAsGuest, eventually, press, see, seeNo, tap, typeText } from '../harness';

const FIELD = 'Tìm kiếm mặt hàng';
/**
 * Gives the body of the latest search request, or undefined while there has been none.
 */
const lastSearch = () => backend.requests.findLast(({ path }) => path === '/public/product/search')?.body;

test('a guest searches by a suggestion, sorts, filters, types another keyword and opens an item', async () => {
  await enterAsGuest();
  await press('Tìm kiếm');
  await see('Tìm kiếm nổi bật');
  await typeText(FIELD, 'xe dap');
  // Picks a suggestion with an upper price, such as "< 500,000đ".
  await tap(/^< [\d,]+đ$/);
  await see('Tạo thông báo');

  await press('Sắp xếp');
  await tap('Rẻ nhất');
  // The keyword was typed without accents as "xe dap", but the suggestion searches for "xe đạp".
  await eventually(() => expect(lastSearch()).toMatchObject({ search: 'xe đạp', order: 'PRICE_LOW_TO_HIGH' }));
  await press(/^Lọc/);
  await press('Loại mặt hàng');
  await tap('Giày dép');
  await tap('Nam');
  await press('Cỡ giày');
  await tap('41');
  await eventually(() => expect(screen.queryByRole('button', { name: '41' })).toBeTruthy());
  await typeText('Giá bán đến', '2000000');
  await tap('Có giao hàng');
  // Waits until the choice is shown as made, so that it is part of what is applied.
  await eventually(() => expect(screen.getByRole('radio', { name: 'Có giao hàng' })).toBeChecked());
  await press('Áp dụng');
  await see('Size 41');
  // The upper limit of 2,000,000 became a tag. Pressing it offers price ranges, and "0 - 1tr"
  // replaces the limit, which is why fromPrice is 0 below.
  await press('Dưới 2Tr');
  await press('0 - 1tr');
  await eventually(() => expect(lastSearch()).toMatchObject({ catId: 1201, shipId: 2, fromPrice: 0 }));

  await press('Tạo thông báo');
  await press('Thêm');
  await see('Từ khoá đang lưu (1)');
  await press('Quay lại');
  await see('Bỏ thông báo');

  await press(/^Lọc/);
  await tap('Thiết lập lại');
  await press('Áp dụng');
  // Resetting leaves the order out of the request altogether instead of sending a default.
  await eventually(() => expect(lastSearch()).not.toHaveProperty('order'));

  await typeText(FIELD, 'tủ');
  await see('Thoát');
  if (Platform.OS === 'android') {
    // On Android a text field keeps its focus when the keyboard is hidden, so the app has to blur
    // it. The lookup throws unless there is exactly one text field on screen.
    const blur = jest.spyOn(screen.UNSAFE_getByType(TextInput).instance, 'blur');
    act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
    expect(blur).toHaveBeenCalled();
  }
  await press('Thoát');
  await seeNo('Bỏ thông báo');

  const { name } = backend.db.items.find(item => item.name.startsWith('Điện thoại 128GB'))!;
  await typeText(FIELD, '128gb pin');
  // Submits the typed words from the keyboard, without a suggestion. They are in lower case, yet
  // have to find a name with "128GB".
  fireEvent(screen.getByPlaceholderText(FIELD), 'submitEditing');
  await see('Tạo thông báo');
  await tap(name);
  await see('Mô tả mặt hàng');
});
