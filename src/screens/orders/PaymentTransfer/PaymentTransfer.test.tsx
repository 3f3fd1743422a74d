/*
 * Checks the bank transfer page, which joins two answers: the account from the remote config, and
 * the sum and reference from the order's transfer request. The tests hold back, break or replace
 * one of them and look at what the page shows, copies or announces.
 */
import { screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import { ApiError } from '@/models/ApiError';
import { getPaymentTransferApi } from '@/services/orders/orderApis';
import { getAppRemoteConfigApi } from '@/services/remoteConfig/remoteConfigApis';
import { backend, perform, press, renderScreen, routeNames, toasts, wait } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { PaymentTransfer } from './PaymentTransfer';

jest.mock('expo-clipboard');

/**
 * "[id]" stands twice to show that only the first one is filled in.
 */
const account = { data: JSON.stringify({ name: 'MORVANI', id: '000123', bank: 'ACB', syntax: 'MV [id] [id]' }) };
/**
 * In a replacement string "$&" means the matched text, so this reference would wrongly come out as
 * "A[id]7".
 */
const transfer = { data: { id: 'A$&7', paidAmount: 1_234_567 } };

const open = () =>
  renderScreen(<PaymentTransfer />, { name: 'PaymentTransfer', params: { orderId: 3, paymentMethodType: 'DEPOSIT' } });

test('shows no sum and copies no text before the reference has arrived, then both exactly', async () => {
  jest.mocked(setStringAsync).mockResolvedValue(true);
  backend.on(getAppRemoteConfigApi, account);
  await open();
  // Only the account has been answered so far, so there is no complete transfer text to copy.
  await press('Sao chép nội dung chuyển khoản');
  expect(toasts()).toEqual([]);
  expect(screen.queryByText(/\dđ$/)).toBeNull();

  await backend.lastCall(getPaymentTransferApi).reply(transfer);
  expect(screen.getByText('1,234,567đ')).toBeOnTheScreen();
  await press('Sao chép số tài khoản');
  await press('Sao chép nội dung chuyển khoản');
  // The early press has left no call behind, and the account number keeps its leading zeros.
  expect(jest.mocked(setStringAsync).mock.calls).toEqual([['000123'], ['MV A$&7 [id]']]);
  expect(toasts()).toContain('Đã sao chép');
});

// Each row spoils one half and leaves the other usable.
test.each([
  [account, new ApiError(500)],
  [account, {}],
  [account, { ...transfer, responseCode: 409 }],
  [{ data: 'x' }, transfer],
  [{ data: { id: '000123', syntax: null } }, transfer],
])('shows the error view instead of half the details (%#)', async (accountReply, transferReply) => {
  backend.on(getAppRemoteConfigApi, accountReply);
  backend.on(getPaymentTransferApi, transferReply);
  await open();
  expect(screen.queryByText('Số tài khoản')).toBeNull();

  backend.on(getAppRemoteConfigApi, account);
  backend.on(getPaymentTransferApi, transfer);
  await press('Thử lại');
  expect(screen.getByText('MV A$&7 [id]')).toBeOnTheScreen();
});

test('closes with a word once the money has arrived, instead of reporting an error', async () => {
  backend.on(getAppRemoteConfigApi, account);
  backend.on(getPaymentTransferApi, transfer);
  await open();
  const hearNews = () => perform(() => emitter.emit(AppEvents.INBOX_CHANGED)).then(() => wait(300));
  // A 601 doesn't count as a refusal, so the details stay; the 409 below does, and closes the page
  // with its message.
  backend.on(getPaymentTransferApi, new ApiError(601));
  await hearNews();
  expect(screen.getByText('1,234,567đ')).toBeOnTheScreen();
  backend.on(getPaymentTransferApi, new ApiError(409, 'Đơn hàng này đã được thanh toán'));
  await hearNews();
  expect(routeNames()).not.toContain('PaymentTransfer');
  expect(toasts()).toEqual(['Đơn hàng này đã được thanh toán']);
});
