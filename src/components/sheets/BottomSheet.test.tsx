import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Dimensions, Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { Text } from '@/components/text/Text';

import { BottomSheet, type BottomSheetRef } from './BottomSheet';
import { useSheetHeight } from './useSheetHeight';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 414, height: 736 },
  insets: { top: 24, right: 0, bottom: 34, left: 0 },
};
const wrapper = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialMetrics}>{children}</SafeAreaProvider>
);

const events: string[] = [];
const choose = (action: string) => () => events.push(action);
/** In steps, so that each drawing can start what comes next. */
function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    act(() => jest.advanceTimersByTime(50));
  }
}

function rise() {
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  pass(300);
}

function showSheet() {
  const ref = createRef<BottomSheetRef>();
  const { unmount } = render(
    <BottomSheet ref={ref} height={300} onClose={choose('closed')}>
      <Text>Xoá mặt hàng</Text>
    </BottomSheet>,
    { wrapper },
  );
  act(() => ref.current?.open());
  rise();
  return { sheet: ref.current!, unmount };
}

const isShown = () => screen.queryByText('Xoá mặt hàng') !== null;

beforeEach(() => {
  jest.useFakeTimers();
  events.length = 0;
});
afterEach(() => jest.useRealTimers());

test('runs the first choice, once, after the sheet has gone', () => {
  const { sheet } = showSheet();
  act(() => {
    sheet.close(choose('delete'));
    sheet.close(choose('edit'));
  });
  pass(100);
  expect([isShown(), events]).toEqual([true, []]);

  pass(1000);
  expect([isShown(), events]).toEqual([false, ['closed', 'delete']]);

  act(() => sheet.close(choose('next')));
  expect(events).toEqual(['closed', 'delete', 'next']);
});

test('comes back when opened while it closes, unless closed again', () => {
  const { sheet } = showSheet();
  act(() => sheet.close());
  pass(100);
  act(() => sheet.open());
  pass(1000);
  expect([isShown(), events]).toEqual([true, ['closed']]);
  rise();

  act(() => {
    sheet.close();
    sheet.open();
    sheet.close();
  });
  pass(1000);
  expect([isShown(), events]).toEqual([false, ['closed', 'closed']]);
});

test('says nothing once its owner has removed it', () => {
  const { sheet, unmount } = showSheet();
  act(() => sheet.close(choose('delete')));
  unmount();
  pass(1000);
  expect(events).toEqual([]);
});

test('a sheet is as high as its content needs, at most its share of the window', () => {
  const height = (content: number, share?: number) =>
    renderHook(() => useSheetHeight(content, share), { wrapper }).result.current;

  expect(height(3 * 56, 0.9)).toBe(3 * 56 + 26 + 60 + initialMetrics.insets.bottom);
  expect(height(100 * 56, 0.5)).toBe(Dimensions.get('window').height / 2);
});
