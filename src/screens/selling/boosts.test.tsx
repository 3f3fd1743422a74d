/*
 * Drives the boost confirmation and the statistics screen through a fake backend, whose replies
 * each test gives by hand. Because an answer can be held back, the tests can press again, leave or
 * open another item while a request is still open. They then check what was sent, which routes
 * remain and what the screen shows.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { boostAProductApi, getBoostProcessingApi, getBoostStatisticOfProductApi } from '@/services/product/productApis';
import { alerts, backend, goBack, navigate, press, renderScreen, routeNames, startWatchers, wait } from '@/testing';

import { ConfirmBoostAProduct } from './ConfirmBoostAProduct/ConfirmBoostAProduct';
import { StatisticAProduct } from './StatisticAProduct/StatisticAProduct';

/**
 * Status 3 is the one that, in the table below, can show a boost button.
 */
const productForBoost = { id: 7, productName: 'Ghế', price: 90_000, statusId: 3 };
const figures = { chart: [{ xAsix: '1/2', impressions: 12 }], totalImpression: 40, paidImpression: 0 };

beforeEach(startWatchers);

const openBoost = () =>
  renderScreen(<ConfirmBoostAProduct />, { name: 'ConfirmBoostAProduct', params: { productForBoost } });

test('a boost is asked for once, and a refusal leaves the screen open for another try', async () => {
  backend.on(getBoostProcessingApi, { data: { numberOfBoost: 2 } });
  await openBoost();
  await press('Sử dụng ngay');
  await press('Tôi đồng ý');
  await wait(500);
  await press('Sử dụng ngay');
  // The first request has no answer yet, so pressing again must not even bring up the question.
  expect(screen.queryByText('Tôi đồng ý')).toBeNull();
  await backend.lastCall(boostAProductApi).reply({ responseCode: 400, responseText: 'Hết lượt' });
  expect(alerts()).toEqual([['Lỗi', 'Hết lượt']]);

  await press('Sử dụng ngay');
  await press('Tôi đồng ý');
  await wait(500);
  await backend.lastCall(boostAProductApi).reply();
  // One call was refused and one accepted. The press made in between added no third.
  expect(backend.calls(boostAProductApi).map(({ body }) => body)).toEqual([{ productId: 7 }, { productId: 7 }]);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('a boost whose answer comes after the screen was left does not close the next opening', async () => {
  backend.on(getBoostProcessingApi, { data: { numberOfBoost: 2 } });
  await openBoost();
  await press('Sử dụng ngay');
  await press('Tôi đồng ý');
  // Leaves with the request still open, so its answer arrives when a second opening of the same
  // screen is on top. Closing whatever is on top would remove that one.
  await goBack();
  await navigate('ConfirmBoostAProduct', { productForBoost });
  await backend.lastCall(boostAProductApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'ConfirmBoostAProduct']);
});

// No boosts left and a failed request must end alike, with the button disabled.
test.each([{ data: { numberOfBoost: 0 } }, new ApiError(601)])('no boost can be used after %j', async reply => {
  await openBoost();
  await backend.lastCall(getBoostProcessingApi).reply(reply);
  expect(screen.getByRole('button', { name: 'Sử dụng ngay' })).toBeDisabled();
});

// The columns are the item's status, `isBoosting` in the answer and the expected number of
// buttons. An undefined `isBoosting` doesn't count as false: status 3 then gives 0 buttons, not 1.
test.each([
  [3, false, 1],
  [3, undefined, 0],
  [4, false, 0],
  [6, false, 0],
])('status %s with isBoosting %s has %s buttons', async (statusId, isBoosting, buttons) => {
  backend.on(getBoostStatisticOfProductApi, { data: { ...figures, isBoosting } });
  await renderScreen(<StatisticAProduct />, {
    name: 'StatisticAProduct',
    params: { productForBoost: { id: 7, statusId } },
  });
  // Shows that the figures have arrived. Without it, the rows that expect 0 buttons could pass on
  // a screen that is still loading.
  expect(screen.getByLabelText('1/2: 12')).toBeOnTheScreen();
  expect(screen.queryAllByRole('button', { name: /đẩy tin/i })).toHaveLength(buttons);
});

test("the chart never shows another item's figures", async () => {
  await renderScreen(<StatisticAProduct />, { name: 'StatisticAProduct', params: { productForBoost } });
  await backend.lastCall(getBoostStatisticOfProductApi).reply({ data: figures });
  await navigate('StatisticAProduct', { productForBoost: { id: 8 } });
  // Item 7 had a total of 40. The request for item 8 fails, so the total must read 0 and the chart
  // must be empty.
  await backend.lastCall(getBoostStatisticOfProductApi).reply(new ApiError(601));
  expect(screen.getByLabelText('Chưa có số liệu')).toBeOnTheScreen();
  expect(screen.getByLabelText('Tổng lượt hiển thị: 0')).toBeOnTheScreen();
});
