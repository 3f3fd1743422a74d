/*
 * Renders the price and distance choosers in a test navigator and checks what they hand to
 * `onCallBack` and which routes remain. The exact call lists hold only if the shared mock starts
 * each test empty.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { press, renderScreen, routeNames, typeText, wait } from '@/testing';

import { ChooseDistane } from './ChooseDistane/ChooseDistane';
import { ChoosePrice } from './ChoosePrice/ChoosePrice';

const onCallBack = jest.fn();
const openPrices = () =>
  renderScreen(<ChoosePrice />, { name: 'ChoosePrice', params: { toPrice: 3_000_000, onCallBack } });

test('a preset closes the price screen, which calls back afterwards', async () => {
  await openPrices();
  await press('1 - 3tr', { waitMs: 100 });
  // After 100 ms the route is already gone but nothing has been reported; the call comes only
  // during the further 350 ms.
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(onCallBack).not.toHaveBeenCalled();
  await wait(350);
  expect(onCallBack.mock.calls).toEqual([[{ fromPrice: 1_000_000, toPrice: 3_000_000 }]]);
});

test('of two bounds the wrong way round, the one typed last stays', async () => {
  await openPrices();
  const upper = screen.getByLabelText('Giá bán đến');
  typeText('Giá bán từ', '5000000');
  // The screen opened with 3,000,000 as its upper bound, so typing 5,000,000 below it empties the
  // upper field at once.
  expect(upper).toHaveDisplayValue('');
  fireEvent(upper, 'blur');

  // Non-digits are dropped, which leaves 2,000,000. That is under the lower bound, so applying is
  // blocked until the blur drops the lower one.
  typeText(upper, '2tr000000');
  expect(screen.getByRole('button', { name: 'Áp dụng' })).toBeDisabled();
  fireEvent(upper, 'blur');
  await press('Áp dụng');
  expect(onCallBack.mock.calls).toEqual([[{ toPrice: 2_000_000 }]]);
});

test('the distance screen reports where the slider was released', async () => {
  await renderScreen(<ChooseDistane />, { name: 'ChooseDistane', params: { choose: 15, onCallBack } });
  fireEvent(screen.getByLabelText('Khoảng cách'), 'slidingComplete', 2);
  await press('Áp dụng');
  expect(onCallBack.mock.calls).toEqual([[3]]);
  expect(routeNames()).toEqual(['MainTabbar']);
});
