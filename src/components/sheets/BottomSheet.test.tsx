/*
 * Drives a real sheet through its ref and records callbacks in `events`, so that each test can
 * compare what is visible with what has been called, in order. The waits are chosen around the
 * default slide of 250 ms: 100 ms lands in the middle of it, 1000 ms after the end of the closing.
 * The last test checks the height calculation alone.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Dimensions } from 'react-native';

import { Text } from '@/components/text/Text';
import { INSETS, Providers, wait, waitForSheet } from '@/testing';

import { BottomSheet, type BottomSheetRef } from './BottomSheet';
import { useSheetHeight } from './useSheetHeight';

/**
 * Shared by all tests, so it is emptied before each.
 */
const events: string[] = [];
const choose = (action: string) => () => events.push(action);

async function showSheet() {
  const ref = createRef<BottomSheetRef>();
  const { unmount } = render(
    <BottomSheet ref={ref} height={300} onClose={choose('closed')}>
      <Text>Xoá mặt hàng</Text>
    </BottomSheet>,
    { wrapper: Providers },
  );
  act(() => ref.current?.open());
  await waitForSheet();
  return { sheet: ref.current!, unmount };
}

const isShown = () => screen.queryByText('Xoá mặt hàng') !== null;

beforeEach(() => {
  events.length = 0;
});

test('runs only the first close callback, once, after the sheet has closed', async () => {
  const { sheet } = await showSheet();
  act(() => {
    sheet.close(choose('delete'));
    // Dropped, because the first callback is still waiting.
    sheet.close(choose('edit'));
  });
  await wait(100);
  expect([isShown(), events]).toEqual([true, []]);

  await wait(1000);
  expect([isShown(), events]).toEqual([false, ['closed', 'delete']]);

  // A closed sheet has nothing to wait for: the callback runs within the call, and 'closed' isn't
  // reported again.
  act(() => sheet.close(choose('next')));
  expect(events).toEqual(['closed', 'delete', 'next']);
});

test('reopens when opened while closing, unless closed again', async () => {
  const { sheet } = await showSheet();
  act(() => sheet.close());
  await wait(100);
  // The slide isn't reversed. The sheet closes fully and then opens anew, hence the 'closed'
  // although it is shown.
  act(() => sheet.open());
  await wait(1000);
  expect([isShown(), events]).toEqual([true, ['closed']]);
  await waitForSheet();

  // The last call wins: the second `close` cancels the reopening that `open` had noted.
  act(() => {
    sheet.close();
    sheet.open();
    sheet.close();
  });
  await wait(1000);
  expect([isShown(), events]).toEqual([false, ['closed', 'closed']]);
});

test('opens again only once the chosen action has begun, which may open it itself', async () => {
  const { sheet } = await showSheet();
  act(() => {
    sheet.close(() => {
      events.push('bid');
      sheet.open();
    }, 400);
    sheet.open();
  });
  // With the 500 ms fallback of iOS the sheet has closed after about 250 + 500 = 750 ms, and the
  // action follows 400 ms later, at about 1150. So at 900 it is still waiting, and both calls
  // below are ignored.
  await wait(900);
  act(() => {
    sheet.open();
    sheet.close(choose('bid again'));
  });
  await wait(50);
  expect([isShown(), events]).toEqual([false, ['closed']]);

  // Now at 1350 ms the action has run. Its own `open` works because the choice is cleared before
  // the action is called.
  await wait(400);
  expect([isShown(), events]).toEqual([true, ['closed', 'bid']]);
});

test('calls no callback after unmount', async () => {
  const { sheet, unmount } = await showSheet();
  // Unmounting in the middle of the slide drops the 'closed' report as well as the action.
  act(() => sheet.close(choose('delete')));
  unmount();
  await wait(1000);
  expect(events).toEqual([]);
});

test('a sheet fits its content, up to the given fraction of the window', () => {
  const height = (content: number, share?: number) =>
    renderHook(() => useSheetHeight(content, share), { wrapper: Providers }).result.current;

  // 168 of content plus the fixed parts stays below the limit, while 5600 in the next line is cut
  // to half the window.
  expect(height(3 * 56, 0.9)).toBe(3 * 56 + 26 + 60 + INSETS.bottom);
  expect(height(100 * 56, 0.5)).toBe(Dimensions.get('window').height / 2);
});
