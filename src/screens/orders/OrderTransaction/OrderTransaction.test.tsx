/*
 * Drives the order screen through a fake backend, from what each side sees to completing and
 * refunding. The tests set a reply, open the screen with a profile id and an order, press controls
 * by their visible names, and then compare the calls, opened screens and toasts. Replies can be
 * replaced half-way, so the next load sees a different order or an error.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { OrderInfo, OrderStep } from '@/models/OrderInfo';
import type { PaymentMethodType } from '@/models/OrderStep';
import {
  completeTransactionApi,
  getCheckingConditionsApi,
  getOrderInfoApi,
  requestRefundApi,
} from '@/services/orders/orderApis';
import {
  backend,
  coverScreen,
  getState,
  goBack,
  openedScreens,
  perform,
  press,
  renderScreen,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { OrderTransaction } from './OrderTransaction';

const [BUYER, SELLER, STRANGER] = [1, 2, 3];
const doing: OrderStep = { status: 'DOING', result: 'NONE' };
const done: OrderStep = { status: 'DONE', result: 'SUCCESS' };

/**
 * The buyer's id is a string and the seller's a number, so both roles are recognised only if ids
 * are compared regardless of type.
 */
const orderAt = (
  progressStep: OrderInfo['progressStep'],
  progress: OrderStep[],
  paymentMethodType: PaymentMethodType = 'PAY_ALL',
): OrderInfo => ({
  id: 12,
  progressStep,
  progress,
  invoice: { buyerId: String(BUYER), sellerId: SELLER, paymentMethodType },
});
const unpaid = orderAt('PURCHASE', [doing]);
const checking = orderAt('CHECKING', [done, done, doing]);
const conditions = [
  { id: 1, title: 'Một' },
  { id: 2, title: 'Hai' },
];

/**
 * The profile id decides the viewer's role. The configuration holds just the payment rule's
 * thread, 7, so the refund rule has none to open.
 */
async function open(data: OrderInfo, id = BUYER) {
  backend.on(getOrderInfoApi, { data });
  const state = {
    MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id } },
    AppConfigReducer: { config: { paymentProcessRule: 7 } },
  };
  await renderScreen(<OrderTransaction />, { name: 'OrderTransaction', params: { orderId: 12 }, state });
}

async function openSheet(name: string) {
  await press(name);
  await waitForSheet();
}

/** The request follows a moment after the sheet has closed. */
async function confirm(name: string) {
  await press(name);
  await wait(300);
}

/**
 * Gives null for a missing button instead of throwing, so ACTIONS.filter(control) yields the names
 * that are on screen.
 */
const control = (name: string) => screen.queryByRole('button', { name });
const ACTIONS = ['Thanh toán ngay', 'Hoàn tất giao dịch', 'Tôi muốn hoàn tiền'];

// An undefined progressStep leaves all steps as plain labels, while null counts as PURCHASE and
// offers payment. A delivery entry without a status is still shown as under way. The refund button
// needs PAY_ALL, so the DEPOSIT row lacks it.
test.each([
  [BUYER, unpaid, 'Mặt hàng đang chờ bạn thanh toán', ['Thanh toán ngay']],
  [SELLER, unpaid, 'Đang chờ nguời mua thanh toán', []],
  [STRANGER, checking, 'Thanh toán', []],
  [BUYER, orderAt(undefined, [doing]), 'Thanh toán', []],
  [BUYER, orderAt(null, [doing]), 'Giao hàng', ['Thanh toán ngay']],
  [BUYER, orderAt('DELIVERY', [done, { result: 'NONE' }, doing]), 'Người bán đang chuyển hàng', []],
  [BUYER, checking, /100% đơn hàng/, ['Hoàn tất giao dịch', 'Tôi muốn hoàn tiền']],
  [BUYER, orderAt('CHECKING', [done, done, doing], 'DEPOSIT'), /5% đơn hàng/, ['Hoàn tất giao dịch']],
  [SELLER, checking, 'Chờ người mua hoàn tất giao dịch', []],
  [SELLER, orderAt('CHECKING', [done, done, { ...done, result: 'REFUND', note: 'Đã hoàn' }]), 'Đã hoàn', []],
])('shows each side its own state and actions (%#)', async (viewer, order, text, actions) => {
  await open(order, viewer);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(ACTIONS.filter(control)).toEqual(actions);
});

test('leads to the invoice and the rules, and reloads on each return', async () => {
  await open(unpaid);
  await press('ở đây.');
  for (const name of ['Biên nhận', 'Xem ở đây', 'Thanh toán ngay']) {
    await press(name);
    await goBack();
  }
  // Pressing the footer link first has added nothing here, because its rule has no configured
  // thread.
  expect(openedScreens()).toEqual([
    ['InvoiceByOrder', { orderId: 12 }],
    ['ThreadDetail', { id: 7 }],
    ['InvoiceByOrder', { orderId: 12, editable: true }],
  ]);
  // The receipt is pushed, whereas payment navigates and adds the editable flag.
  expect(openedScreens('push')).toContainEqual(['InvoiceByOrder', { orderId: 12 }]);

  // A failed reload keeps the order that was shown, and its buttons with it.
  backend.on(getOrderInfoApi, new ApiError(601));
  await coverScreen();
  await goBack();
  expect(control('Thanh toán ngay')).toBeOnTheScreen();
  // One load on opening, three on returning from the opened screens, and one after the cover has
  // gone.
  expect(backend.calls(getOrderInfoApi)).toHaveLength(5);

  backend.on(getOrderInfoApi, { data: checking });
  await perform(() => emitter.emit(AppEvents.INBOX_CHANGED));
  await wait(300);
  expect(control('Hoàn tất giao dịch')).toBeOnTheScreen();
});

test('a checklist that failed to load cannot be confirmed, and is asked for again', async () => {
  backend.on(getCheckingConditionsApi, new ApiError(601));
  await open(checking);
  await openSheet('Hoàn tất giao dịch');
  expect(control('Xác nhận hoàn tất')).toBeDisabled();
  // Completion asks with true and refund with false. The third call comes from opening the
  // completion sheet, whose conditions had failed to load.
  expect(backend.calls(getCheckingConditionsApi).map(({ query }) => query.isGoodDeal)).toEqual([true, false, true]);

  // An empty list that did load needs no ticks, unlike a list that failed.
  backend.on(getCheckingConditionsApi, { data: [] });
  await press('Tải lại');
  expect(control('Xác nhận hoàn tất')).toBeEnabled();
});

test('a completion needs every tick, can be sent again after a refusal, and not after a success', async () => {
  backend.on(getCheckingConditionsApi, { data: conditions });
  await open(checking);
  await openSheet('Hoàn tất giao dịch');
  // The second press on the first row unticks it, leaving one of two ticks.
  await press(['Một', 'Hai', 'Một']);
  expect(control('Xác nhận hoàn tất')).toBeDisabled();
  await press('Một');
  await confirm('Xác nhận hoàn tất');
  // The unanswered completion also blocks the refund, so the two can't be sent together.
  expect(control('Tôi muốn hoàn tiền')).toBeDisabled();
  await backend.lastCall(completeTransactionApi).reply({ responseCode: 409, responseText: 'Chưa được' });
  expect(toasts()).toEqual(['Chưa được']);

  // No ticks are pressed this time: they outlive the refusal because the sheet stays mounted.
  await openSheet('Hoàn tất giao dịch');
  await confirm('Xác nhận hoàn tất');
  // The completion succeeds but the reload after it fails. The old order would offer completion
  // again, so an error with a retry replaces it.
  backend.on(getOrderInfoApi, new ApiError(601));
  await backend.lastCall(completeTransactionApi).reply();
  expect(ACTIONS.filter(control)).toEqual([]);

  backend.on(getOrderInfoApi, { data: orderAt('CHECKING', [done, done, done]) });
  await press('Tải lại');
  expect(screen.getByText('Giao dịch hoàn tất')).toBeOnTheScreen();
  expect(backend.calls(completeTransactionApi).map(({ body }) => body)).toEqual([{ orderId: 12 }, { orderId: 12 }]);
});

test('a refund sends the title of the one chosen reason', async () => {
  backend.on(getCheckingConditionsApi, { data: conditions });
  await open(checking);
  await openSheet('Tôi muốn hoàn tiền');
  expect(control('Xác nhận hoàn tiền')).toBeDisabled();
  // The later choice replaces the earlier one, and pressing it again doesn't clear it.
  await press(['Một', 'Hai', 'Hai']);
  await confirm('Xác nhận hoàn tiền');
  expect(backend.calls(requestRefundApi).map(({ body }) => body)).toEqual([{ orderId: 12, reason: 'Hai' }]);
});
