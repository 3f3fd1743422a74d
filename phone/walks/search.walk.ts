import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, TextInput } from 'react-native';

import { backend, enterAsGuest, eventually, press, see, seeNo, tap, typeText } from '../harness';

const FIELD = 'Tìm kiếm mặt hàng';
const lastSearch = () => backend.requests.findLast(({ path }) => path === '/public/product/search')?.body;

test('a guest searches by a suggestion, sorts, filters, types another keyword and opens an item', async () => {
  await enterAsGuest();
  await press('Tìm kiếm');
  await see('Tìm kiếm nổi bật');
  await typeText(FIELD, 'xe dap');
  await tap(/^< [\d,]+đ$/);
  await see('Tạo thông báo');

  await press('Sắp xếp');
  await tap('Rẻ nhất');
  await eventually(() => expect(lastSearch()).toMatchObject({ search: 'xe đạp', order: 'PRICE_LOW_TO_HIGH' }));
  await press(/^Lọc/);
  await tap('Thiết lập lại');
  await press('Áp dụng');
  await eventually(() => expect(lastSearch()).not.toHaveProperty('order'));

  await typeText(FIELD, 'tủ');
  await see('Thoát');
  if (Platform.OS === 'android') {
    const blur = jest.spyOn(screen.UNSAFE_getByType(TextInput).instance, 'blur');
    act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
    expect(blur).toHaveBeenCalled();
  }
  await press('Thoát');
  await seeNo('Tạo thông báo');

  const { name } = backend.db.items.find(item => item.name.startsWith('Điện thoại 128GB'))!;
  await typeText(FIELD, '128gb pin');
  fireEvent(screen.getByPlaceholderText(FIELD), 'submitEditing');
  await see('Tạo thông báo');
  await tap(name);
  await see('Mô tả mặt hàng');
});
