/*
 * Renders `CommonHeader` on a test screen and checks its buttons, the search field that is there
 * from the start (`isSearch`) and the one that opens from an icon (`isSearchAnimation`). The two
 * fields differ on closing: cancelling the first clears its text, closing the second keeps it.
 * Where a delay matters, the test waits until 1 ms before its end, checks that nothing has
 * happened, and then waits for the last one.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { press, renderScreen, routeNames, typeText, wait } from '@/testing';

import { CommonHeader } from './CommonHeader';

test('shows the given buttons, and a back button by default', async () => {
  const onBack = jest.fn();
  const onSave = jest.fn();
  await renderScreen(
    <CommonHeader
      title="Hồ sơ"
      onBack={onBack}
      right={[
        { id: 1, customComponent: () => <Text>3 tin mới</Text> },
        { id: 2, textButton: 'Lưu', onHandle: onSave },
        { id: 3, textButton: 'Xoá', invisible: true },
      ]}
    />,
  );
  await press('Quay lại', { waitMs: 20 });
  await press('Lưu', { waitMs: 20 });
  expect([onBack, onSave].map(action => action.mock.calls.length)).toEqual([1, 1]);
  screen.getByText('3 tin mới');
  // An item marked `invisible` must not be rendered at all.
  expect(screen.queryByText('Xoá')).toBeNull();

  // Items in `left` replace the default back button, while `isNoLeft` below removes it without a
  // substitute.
  screen.rerender(<CommonHeader title="Hồ sơ" left={[{ id: 1, textButton: 'Đóng' }]} />);
  // Comparing the whole list also proves that no other button is left.
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Đóng' })]);
  screen.rerender(<CommonHeader title="Hồ sơ" isNoLeft />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('its back button goes back by default', async () => {
  await renderScreen(<CommonHeader title="Hồ sơ" />);
  await press('Quay lại');
  // Only the route under the test screen remains.
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('debounces the search, and cancels it on unmount', async () => {
  const onChangeText = jest.fn();
  const onSearchKey = jest.fn();
  await renderScreen(<CommonHeader isSearch onChangeText={onChangeText} onSearchKey={onSearchKey} />);
  const field = screen.getByPlaceholderText('Tìm kiếm mặt hàng');

  // Three changes in a row: each must reach `onChangeText`, but only the last may reach
  // `onSearchKey`.
  ['g', 'gh', 'ghế'].forEach(text => typeText(field, text));
  // 399 ms and then 1 more fix the debounce at 400 ms after the last change.
  await wait(399);
  expect(onSearchKey).not.toHaveBeenCalled();
  await wait(1);
  expect(onChangeText).toHaveBeenCalledTimes(3);
  expect(onSearchKey.mock.calls).toEqual([['ghế']]);

  // Leaves a search pending at unmount. The call count must stay at the one from before.
  typeText(field, 'ghế mây');
  screen.unmount();
  await wait(400);
  expect(onSearchKey).toHaveBeenCalledTimes(1);
});

test('a focused search field fills the header until it is cancelled', async () => {
  const onStatus = jest.fn();
  const onChangeText = jest.fn();
  await renderScreen(
    <CommonHeader
      isSearch
      triggerInput
      keySearching="ghế"
      distance={5}
      onChangeText={onChangeText}
      onSetStatusShowViewSearch={onStatus}
      right={[{ id: 1, textButton: 'Lọc' }]}
    />,
  );
  screen.getByText('< 5km');

  fireEvent(screen.getByDisplayValue('ghế'), 'focus');
  await wait(100);
  // The cancel button is now the only one, so both the back button and 'Lọc' are hidden.
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Hủy' })]);
  expect(screen.queryByText('< 5km')).toBeNull();
  expect(onStatus.mock.calls).toEqual([[true]]);

  await press('Hủy', { waitMs: 20 });
  screen.getByText('Lọc');
  screen.getByRole('button', { name: 'Quay lại' });
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
  // Cancelling reports one change, to an empty text.
  expect(onChangeText.mock.calls).toEqual([['']]);
});

test('the parent can close the search field', async () => {
  const onStatus = jest.fn();
  // Only `isShowViewSearch` differs between the renders, so the closing must come from that prop.
  const header = (isShowViewSearch: boolean) => (
    <CommonHeader isSearch triggerInput isShowViewSearch={isShowViewSearch} onSetStatusShowViewSearch={onStatus} />
  );
  await renderScreen(header(true));
  fireEvent(screen.getByPlaceholderText('Tìm kiếm mặt hàng'), 'focus');
  await wait(100);
  screen.rerender(header(false));
  expect(screen.queryByText('Hủy')).toBeNull();
  // The parent is told about the closing even though it asked for it.
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
});

test('shows its buttons again when the search field is removed while expanded', async () => {
  await renderScreen(<CommonHeader isSearch triggerInput />);
  fireEvent(screen.getByPlaceholderText('Tìm kiếm mặt hàng'), 'focus');
  await wait(100);
  expect(screen.queryByRole('button', { name: 'Quay lại' })).toBeNull();

  // Takes the field away while it is expanded, then brings it back. The expanded state must not
  // survive this, or the back button would stay hidden.
  screen.rerender(<CommonHeader title="Kết quả" />);
  screen.rerender(<CommonHeader isSearch triggerInput />);
  screen.getByRole('button', { name: 'Quay lại' });
});

test('the search icon expands into a field that replaces the title, and closing keeps the text', async () => {
  const onStatus = jest.fn();
  const onChangeText = jest.fn();
  await renderScreen(
    <CommonHeader
      isSearchAnimation
      title="Danh bạ"
      placeholderSearch="Tìm theo tên"
      onChangeText={onChangeText}
      onSetStatusShowViewSearch={onStatus}
    />,
  );
  await press('Tìm kiếm', { waitMs: 20 });
  screen.getByPlaceholderText('Tìm theo tên');
  expect(screen.queryByText('Danh bạ')).toBeNull();

  await press('Huỷ', { waitMs: 20 });
  // Closing is reported with a delay: nothing yet at 179 ms after the wait of the press, and
  // `false` 1 ms later.
  await wait(179);
  expect(onStatus.mock.calls).toEqual([[true]]);
  await wait(1);
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
  screen.getByText('Danh bạ');
  expect(onChangeText).not.toHaveBeenCalled();

  // Unmounts during that delay. The pending `false` must be dropped, so the list ends with the
  // `true` of the second opening.
  await press('Tìm kiếm', { waitMs: 20 });
  await press('Huỷ', { waitMs: 20 });
  screen.unmount();
  await wait(200);
  expect(onStatus.mock.calls).toEqual([[true], [false], [true]]);
});
