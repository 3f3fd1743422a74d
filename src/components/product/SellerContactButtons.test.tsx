/*
 * Checks which link each contact button opens, depending on the schemes the phone supports, and
 * that a failure shows one toast.
 */
import { Linking } from 'react-native';

import { press, renderScreen, toasts } from '@/testing';

import { SellerContactButtons } from './SellerContactButtons';

const FAILED = ['Xảy ra lỗi. Vui lòng thử lại'];

// A scheme that isn't listed makes the check itself fail.
test.each<[string, Record<string, boolean>, string[], string[]]>([
  ['Gọi điện', { tel: true }, ['tel:+84901'], []],
  ['Gọi điện', { tel: false }, [], FAILED],
  ['Gọi điện', {}, [], FAILED],
  ['Gửi SMS', { sms: true }, ['sms:+84901'], []],
  ['Gửi SMS', { sms: false, smsto: true }, [], FAILED],
  ['Gửi SMS', { smsto: true }, ['smsto:+84901'], []],
  ['Gửi SMS', {}, [], FAILED],
])('%s on a phone with %j', async (button, schemes, opened, shown) => {
  // Only a missing scheme reaches the rejection, because `??` lets `false` through as an answer.
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async url => schemes[url.split(':')[0]!] ?? Promise.reject());
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // The number contains a space and a query, and the expected links show that neither gets into
  // the address.
  await renderScreen(<SellerContactButtons phoneNumber="+84 901?body=hi" />);
  await press(button);
  expect(open.mock.calls.flat()).toEqual(opened);
  expect(toasts()).toEqual(shown);
});
