import { fireEvent, render, screen } from '@testing-library/react-native';

import { Text } from '@/components/text/Text';
import { press, typeText, wait } from '@/testing';

import { CommonHeader } from './CommonHeader';

test('shows the given buttons, and a back button by default', async () => {
  const onBack = jest.fn();
  const onSave = jest.fn();
  const { rerender } = render(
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
  expect(screen.queryByText('Xoá')).toBeNull();

  rerender(<CommonHeader title="Hồ sơ" left={[{ id: 1, textButton: 'Đóng' }]} />);
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Đóng' })]);
  rerender(<CommonHeader title="Hồ sơ" isNoLeft />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('debounces the search, and cancels it on unmount', async () => {
  const onChangeText = jest.fn();
  const onSearchKey = jest.fn();
  const { unmount } = render(<CommonHeader isSearch onChangeText={onChangeText} onSearchKey={onSearchKey} />);
  const field = screen.getByPlaceholderText('Tìm kiếm mặt hàng');

  ['g', 'gh', 'ghế'].forEach(text => typeText(field, text));
  await wait(399);
  expect(onSearchKey).not.toHaveBeenCalled();
  await wait(1);
  expect(onChangeText).toHaveBeenCalledTimes(3);
  expect(onSearchKey.mock.calls).toEqual([['ghế']]);

  typeText(field, 'ghế mây');
  unmount();
  await wait(400);
  expect(onSearchKey).toHaveBeenCalledTimes(1);
});

test('a focused search field fills the header until it is cancelled', async () => {
  const onStatus = jest.fn();
  const onChangeText = jest.fn();
  render(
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
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Hủy' })]);
  expect(screen.queryByText('< 5km')).toBeNull();
  expect(onStatus.mock.calls).toEqual([[true]]);

  await press('Hủy', { waitMs: 20 });
  screen.getByText('Lọc');
  screen.getByRole('button', { name: 'Quay lại' });
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
  expect(onChangeText.mock.calls).toEqual([['']]);
});

test('the parent can close the search field', async () => {
  const onStatus = jest.fn();
  const header = (isShowViewSearch: boolean) => (
    <CommonHeader isSearch triggerInput isShowViewSearch={isShowViewSearch} onSetStatusShowViewSearch={onStatus} />
  );
  const { rerender } = render(header(true));
  fireEvent(screen.getByPlaceholderText('Tìm kiếm mặt hàng'), 'focus');
  await wait(100);
  rerender(header(false));
  expect(screen.queryByText('Hủy')).toBeNull();
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
});

test('shows its buttons again when the search field is removed while expanded', async () => {
  const { rerender } = render(<CommonHeader isSearch triggerInput />);
  fireEvent(screen.getByPlaceholderText('Tìm kiếm mặt hàng'), 'focus');
  await wait(100);
  expect(screen.queryByRole('button', { name: 'Quay lại' })).toBeNull();

  rerender(<CommonHeader title="Kết quả" />);
  rerender(<CommonHeader isSearch triggerInput />);
  screen.getByRole('button', { name: 'Quay lại' });
});

test('the search icon expands into a field that replaces the title, and closing keeps the text', async () => {
  const onStatus = jest.fn();
  const onChangeText = jest.fn();
  const { unmount } = render(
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
  await wait(179);
  expect(onStatus.mock.calls).toEqual([[true]]);
  await wait(1);
  expect(onStatus.mock.calls).toEqual([[true], [false]]);
  screen.getByText('Danh bạ');
  expect(onChangeText).not.toHaveBeenCalled();

  await press('Tìm kiếm', { waitMs: 20 });
  await press('Huỷ', { waitMs: 20 });
  unmount();
  await wait(200);
  expect(onStatus.mock.calls).toEqual([[true], [false], [true]]);
});
