/*
 * Checks, against a faked backend, which configured payment methods are offered, in what order,
 * and what the opener gets back through `onCallBack`. Answers are swapped midway to play a failure
 * followed by a good retry.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { RouteParams } from '@/models/routes';
import { getAppRemoteConfigApi } from '@/services/remoteConfig/remoteConfigApis';
import { backend, press, renderScreen, routeNames } from '@/testing';

import { PaymentMethod } from './PaymentMethod';

/**
 * The null entry has to be skipped. DEPOSIT stands before PAY_ALL here, while the route below
 * offers them the other way round.
 */
const paymentList = [{ type: 'DEPOSIT', title: 'Cọc' }, null, { type: 'PAY_ALL', title: 'Trả hết' }];
const block = { data: JSON.stringify({ paymentList }) };
const onCallBack = jest.fn();

const open = (params: Omit<RouteParams['PaymentMethod'], 'onCallBack'>) =>
  renderScreen(<PaymentMethod />, { name: 'PaymentMethod', params: { ...params, onCallBack } });

test.each([
  ['Cọc', 'DEPOSIT'],
  ['Quay lại', 'PAY_ALL'],
])('keeps the order of the block, and "%s" hands back %s', async (control, type) => {
  backend.on(getAppRemoteConfigApi, block);
  await open({ arrayType: ['PAY_ALL', 'DEPOSIT'], typeChoose: 'PAY_ALL' });
  // Index 1 is the second radio, so PAY_ALL comes after DEPOSIT although `arrayType` names it
  // first.
  expect(screen.getAllByRole('radio')[1]).toBe(screen.getByRole('radio', { name: 'Trả hết', checked: true }));
  await press(control);
  expect(routeNames()).not.toContain('PaymentMethod');
  expect(onCallBack.mock.calls).toEqual([[type]]);
});

// The last reply carries a usable block, yet its 400 must keep it from being shown.
test.each([new ApiError(500), {}, { data: '{' }, { data: '{}' }, { ...block, responseCode: 400 }])(
  'an unusable answer shows the error view, and a retry only the offered methods (%#)',
  async reply => {
    backend.on(getAppRemoteConfigApi, reply);
    await open({ arrayType: ['DEPOSIT'] });
    backend.on(getAppRemoteConfigApi, block);
    await press('Thử lại');
    expect(screen.getByRole('radio', { checked: false })).toHaveTextContent('Cọc');
  },
);
