/*
 * Checks how long toasts stay up, and which host shows a toast when several are mounted.
 */
import { act, render, screen, within } from '@testing-library/react-native';
import { View } from 'react-native';

import { wait } from '@/testing';
import { showToastEx } from '@/utils/showToastEx';

import { ToastHost } from './ToastHost';

test('shows one message at a time, each for its own duration', async () => {
  render(<ToastHost />);

  act(() => showToastEx('Đã xoá thành công!'));
  await wait(1500);
  act(() => showToastEx('Đã sao chép!', { duration: 'long', position: 'bottom' }));

  expect(screen.queryByText('Đã xoá thành công!')).toBeNull();
  // The long toast must still be there 3000 ms after it was shown and be gone after 4500 ms.
  await wait(3000);
  expect(screen.getByText('Đã sao chép!')).toBeOnTheScreen();
  await wait(1500);
  expect(screen.queryByText('Đã sao chép!')).toBeNull();
});

test('a toast moves to a sheet that opens over it, and back when the sheet closes', () => {
  // Both hosts stay mounted while the sheet is open, as with a screen under a `Modal`. Each search
  // is limited to one of them, since a search of the whole tree couldn't tell which host shows the
  // toast.
  const hosts = (hasSheet: boolean) => (
    <View>
      <View testID="screen">
        <ToastHost />
      </View>
      {hasSheet && (
        <View testID="sheet">
          <ToastHost />
        </View>
      )}
    </View>
  );
  const { rerender } = render(hosts(false));
  act(() => showToastEx('Đã sao chép!'));

  rerender(hosts(true));
  expect(within(screen.getByTestId('sheet')).getByText('Đã sao chép!')).toBeOnTheScreen();
  expect(within(screen.getByTestId('screen')).queryByText('Đã sao chép!')).toBeNull();

  rerender(hosts(false));
  expect(within(screen.getByTestId('screen')).getByText('Đã sao chép!')).toBeOnTheScreen();
});
