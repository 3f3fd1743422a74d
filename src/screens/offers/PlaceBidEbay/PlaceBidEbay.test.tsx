/*
 * Drives the bid screen through its visible labels against a fake backend. The cases cover the
 * price limits, the input's handling of pasted text, and what happens when a bid is refused or
 * accepted. They share one setup: a current price of 100,000 with a step of 10,000, and a buy-now
 * price of 500,000.
 */
import { screen } from '@testing-library/react-native';

import { biddingBidApi } from '@/services/product/productApis';
import { backend, press, renderScreen, routeNames, toasts, typeText, wait, waitForSheet } from '@/testing';

import { PlaceBidEbay } from './PlaceBidEbay';

const callback = jest.fn();

async function enter(price: string) {
  const params = { productId: 7, currentPrice: 100000, stepPrice: 10000, buynowPrice: 500000, callback };
  await renderScreen(<PlaceBidEbay />, { name: 'PlaceBidEbay', params });
  typeText('Giá cao nhất', price);
}

async function agree() {
  await press('Xác nhận');
  await waitForSheet();
  await press(['Tôi đồng ý', 'Tôi đồng ý'], { waitMs: 2000 });
}

// The bounds are inclusive: 100,000 + 10,000 makes 110,000 the lowest bid accepted, and 500,000
// itself passes. One unit beyond either bound gives a message, and the sheet stays closed.
test.each([
  ['109999', ['Giá đấu của bạn không được thấp hơn 110,000đ']],
  ['110000', []],
  ['500000', []],
  ['500001', ['Giá đấu của bạn cần nhỏ hơn 500,000đ (giá mua ngay)']],
])('a bid of %s', async (price, objections) => {
  await enter(price);
  await press('Xác nhận');
  expect(toasts()).toEqual(objections);
  expect(!!screen.queryByText('Tôi đồng ý')).toBe(!objections.length);
});

// Dots are taken as separators, text with letters or a minus sign empties the field, and a number
// of 13 digits is refused, leaving the earlier bid.
test.each([
  ['1.500.000', '1,500,000'],
  ['1.5tr', ''],
  ['-200000', ''],
  ['1234567890123', '200,000'],
])('pasting %s over a bid leaves "%s"', async (pasted, shown) => {
  await enter('200000');
  typeText('Giá cao nhất', pasted);
  expect(screen.getByLabelText('Giá cao nhất')).toHaveDisplayValue(shown);
});

test('a bidder who has left still learns that the bid failed', async () => {
  await enter('200000');
  await agree();
  // The screen is closed while the request is still unanswered.
  await press('Đóng');
  await backend.lastCall(biddingBidApi).reply({ responseCode: 400, responseText: 'Giá quá thấp' });
  expect(routeNames()).not.toContain('PlaceBidEbay');
  expect(toasts()).toEqual(['Đấu giá thất bại. Giá quá thấp']);
});

test('a refused bid stays in the field, and an accepted one closes the screen', async () => {
  await enter('200000');
  await agree();
  expect(backend.calls(biddingBidApi)).toMatchObject([{ body: { productId: 7, bidPrice: 200000 } }]);
  await backend.lastCall(biddingBidApi).reply({ responseCode: 400, responseText: 'Giá quá thấp' });
  expect(toasts()).toEqual(['Giá quá thấp']);
  expect(screen.getByLabelText('Giá cao nhất')).toHaveDisplayValue('200,000');

  const data = { biddingInfo: { currentPrice: 110000 } };
  backend.on(biddingBidApi, { data });
  await agree();
  // Matches the delay before the screen calls back; a shorter wait would find no call.
  await wait(550);
  expect(routeNames()).not.toContain('PlaceBidEbay');
  expect(callback.mock.calls).toEqual([[true, data]]);
});
