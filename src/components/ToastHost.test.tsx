/*
 * Checks on fake timers that the host shows messages sent through `showToastEx` and drops them
 * again.
 */
import { act, render, screen } from '@testing-library/react-native';

import { showToastEx } from '@/utils/showToastEx';

import { ToastHost } from './ToastHost';

test('shows one message at a time, each for its own duration', () => {
  jest.useFakeTimers();
  render(<ToastHost />);
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  act(() => showToastEx('Đã xoá thành công!'));
  pass(1500);
  act(() => showToastEx('Đã sao chép!', { duration: 'long', position: 'bottom' }));

  expect(screen.queryByText('Đã xoá thành công!')).toBeNull();
  // The long message is still up 3000 ms after it was sent, and gone at 4500.
  pass(3000);
  expect(screen.getByText('Đã sao chép!')).toBeOnTheScreen();
  pass(1500);
  expect(screen.queryByText('Đã sao chép!')).toBeNull();
  jest.useRealTimers();
});
