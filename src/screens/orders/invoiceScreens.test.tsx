/*
 * Follows a buyer through two invoice screens, one opened by order and one by product for buy-now,
 * against a faked backend. The tests cover filling in and saving the receipt, choosing a method,
 * paying, and what becomes of the form when it is left, when a request fails or when the order
 * changes. The helpers open a screen, choose a method through the route's callback and go through
 * the payment sheet. Answers are replaced midway to play what happens on the server in the
 * meantime.
 */
import { screen } from '@testing-library/react-native';

import { unsentWork } from '@/flows/session/unsentWork';
import { ApiError } from '@/models/ApiError';
import type { InvoiceDetail, InvoicePaymentMethod } from '@/models/InvoiceDetail';
import type { PaymentMethodType } from '@/models/OrderStep';
import type { UserProfile } from '@/models/UserProfile';
import { submitReceiptApi } from '@/services/bidding/biddingApis';
import { getBuyNowInvoiceApi, getInvoiceByOrderApi, updatePaymentInvoiceApi } from '@/services/invoice/invoiceApis';
import { getOrderInfoApi } from '@/services/orders/orderApis';
import { getProductDetail } from '@/services/product/productApis';
import { getAppRemoteConfigApi } from '@/services/remoteConfig/remoteConfigApis';
import { findRoom } from '@/services/socket/rooms';
import { LoginSuccessAction } from '@/state/Login/actions';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import {
  backend,
  deferred,
  dispatch,
  getState,
  goBack,
  navigate,
  paramsOf,
  perform,
  press,
  pressBackButton,
  renderScreen,
  routeNames,
  setState,
  toasts,
  typeText,
  wait,
  waitForSheet,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { InvoiceByOrder } from './InvoiceByOrder/InvoiceByOrder';
import { InvoiceByProductId } from './InvoiceByProductId/InvoiceByProductId';
import type { ReceiptFields } from './parts/invoice/InvoiceCheckout';

/**
 * Field labels, used both to type into the form and to read it.
 */
const [NAME, ADDRESS, PHONE] = ['Họ và tên người nhận', 'Địa chỉ nhận hàng', 'Số điện thoại người nhận'];
/**
 * The sums agree: 100,000 plus 22,000 for shipping is 122,000, and less the deposit of 6,101 that
 * leaves 115,899 to pay on delivery.
 */
const deposit: InvoicePaymentMethod = {
  type: 'DEPOSIT',
  name: 'Đặt cọc',
  price: 100_000,
  shippingFee: { price: 22_000, originalPrice: 30_000 },
  guaranteeFee: null,
  totalAmount: 122_000,
  depositAmount: 6_101,
  codAmount: 115_899,
};
const payAll: InvoicePaymentMethod = { type: 'PAY_ALL', name: 'Trả hết', totalAmount: 121_000 };
/**
 * Has neither an `id` nor a receiver. `payByMethod` is missing here and in `stored`, so tests that
 * need a method already chosen add it.
 */
const fresh: InvoiceDetail = { productId: 9, buyerId: '1', price: 99_000, paymentMethods: [deposit, payAll] };
const stored = { ...fresh, id: 4, buyerName: 'Hà', buyerAddress: '1 Lê Lợi', buyerPhone: '0900000001' };
const channels = JSON.stringify([
  { type: 'TRANSFER', title: 'Chuyển khoản' },
  { type: 'PAYME', title: 'Ví' },
]);
/**
 * This receiver differs from the one in `stored`, which shows whether a form was filled from the
 * invoice or from the last receipt.
 */
const state = {
  MyProfile: { userProfile: { id: 1, phoneNumber: '0900000001' } as UserProfile },
  InvoiceReducer: { invoiceName: 'Hà cũ', invoiceAddress: '2 Pasteur' },
};

// The empty order info reports no progress, so an order is neither cancelled nor refunded unless a
// test says so.
beforeEach(() => {
  backend.on(getAppRemoteConfigApi, { data: channels });
  backend.on(getOrderInfoApi, {});
});

/**
 * An ApiError makes the request fail, while an invoice is wrapped as a successful answer.
 */
async function openOrder(invoice: InvoiceDetail | ApiError = stored, params: object = { orderId: 7, editable: true }) {
  backend.on(getInvoiceByOrderApi, invoice instanceof ApiError ? invoice : { data: invoice });
  await renderScreen(<InvoiceByOrder />, { name: 'InvoiceByOrder', params: params as never, state });
}

/**
 * Plays the PaymentMethod screen in that screen's own order: it is left first, and then
 * `onCallBack` gets the type.
 */
async function chooseMethod(type: PaymentMethodType) {
  await press(screen.getByLabelText(/^Hình thức thanh toán:/));
  const { onCallBack } = paramsOf('PaymentMethod')!;
  await goBack();
  await perform(() => onCallBack(type));
}

async function payThrough(channel: string) {
  await press('Thanh toán');
  await waitForSheet();
  await press(screen.getByText(channel));
  await press('Xác nhận');
  await wait(400);
}

/**
 * `getByText` also throws on several matches, so each text has to appear exactly once.
 */
const see = (...texts: string[]) => texts.forEach(text => expect(screen.getByText(text)).toBeOnTheScreen());

test('an unchanged receipt is confirmed without a request, and only a successful payment closes it', async () => {
  const reload = jest.fn();
  emitter.on(AppEvents.PRODUCT_DETAIL_RELOAD, reload);
  await openOrder();
  see('99,000đ');
  // The stored receipt is complete but names no payment method, so there is nothing to continue
  // with yet.
  expect(screen.getByRole('button', { name: 'Tiếp tục' })).toBeDisabled();
  await chooseMethod('DEPOSIT');
  see('100,000đ', '30,000đ', '22,000đ', '122,000đ', '6,101đ');
  await press('Tiếp tục');
  // Returns from the confirmation to the form. Continuing again still sends nothing, because no
  // field has changed.
  await pressBackButton();
  await press('Tiếp tục');
  expect(backend.calls(updatePaymentInvoiceApi)).toEqual([]);

  await payThrough('Chuyển khoản');
  expect(paramsOf('PaymentTransfer')).toMatchObject({ orderId: 7, paymentMethodType: 'DEPOSIT' });
  // Closing the transfer page has to bring the checkout back, since the next payment starts from
  // there.
  await perform(paramsOf('PaymentTransfer')!.onPressClose!);

  // The failure comes first and must leave the checkout open for another try. The toast list is
  // the same after both rounds, so success adds none, and `+success` makes the expected number of
  // reloads 0, then 1.
  for (const success of [false, true]) {
    await payThrough('Ví');
    const { callback, ...params } = paramsOf('PayAProductByOrder')!;
    expect(params).toEqual({ orderId: 7, paymentMethod: 'DEPOSIT' });
    await goBack();
    await perform(() => callback!(success));
    expect(toasts()).toEqual(['Thanh toán thất bại. Vui lòng thử lại.']);
    expect([routeNames().includes('InvoiceByOrder'), reload.mock.calls.length]).toEqual([!success, +success]);
  }
});

// The payment page's callback is not called here. The buyer just goes back, and the screen has to
// learn the outcome from the backend: unpaid the first time, FINISHED the second.
test('a payment that went through unseen turns the checkout into its receipt', async () => {
  await openOrder();
  await chooseMethod('PAY_ALL');
  await press('Tiếp tục');
  await payThrough('Ví');
  await goBack();
  see('Xác nhận thông tin');

  await payThrough('Ví');
  backend.on(getInvoiceByOrderApi, { data: { ...stored, payByMethod: { ...payAll, status: 'FINISHED' } } });
  await goBack();
  see('Thông tin biên nhận');
  expect(screen.getByLabelText('Đã thanh toán')).toBeOnTheScreen();
  expect(screen.queryByText('Thanh toán')).toBeNull();
});

test('a checkout follows what becomes of its order meanwhile', async () => {
  const reload = jest.fn();
  emitter.on(AppEvents.PRODUCT_DETAIL_RELOAD, reload);
  const hearNews = () => perform(() => emitter.emit(AppEvents.INBOX_CHANGED)).then(() => wait(300));
  await openOrder({ ...stored, payByMethod: payAll });
  // News that changes nothing for this order must leave the form as it is.
  await hearNews();
  see('Thông tin người mua');
  backend.on(getInvoiceByOrderApi, { data: { ...stored, payByMethod: { ...payAll, status: 'FINISHED' } } });
  await hearNews();
  expect(screen.getByLabelText('Đã thanh toán')).toBeOnTheScreen();

  await openOrder({ ...stored, payByMethod: payAll });
  typeText(ADDRESS, 'Côn Đảo');
  backend.on(updatePaymentInvoiceApi, new ApiError(409, 'Đơn hàng này đã bị huỷ'));
  // The order's progress tells what became of it. The expected notice ends in a full stop, and
  // `getByText` matches whole strings, so the refusal's own message wouldn't satisfy the check
  // below.
  backend.on(getOrderInfoApi, { data: { progress: [{ status: 'DONE', result: 'CANCEL' }] } });
  await press('Tiếp tục');
  see('Thông tin biên nhận', 'Đơn hàng này đã bị huỷ.');
  // Counts over both openings, because the listener stays subscribed.
  expect(reload).toHaveBeenCalledTimes(2);
});

// A refusal in the answer's body and a failed request have to be handled alike.
test.each([
  [{ responseCode: 400, responseText: 'Không giao tới đây' }, 'Không giao tới đây'],
  [new ApiError(601, 'Lỗi internet'), 'Lỗi internet'],
])('a receipt that is not stored stays in the form, and is sent again even if changed back', async (reply, toast) => {
  await openOrder({ ...stored, payByMethod: payAll });
  typeText(ADDRESS, 'Côn Đảo');
  backend.on(updatePaymentInvoiceApi, reply);
  await press('Tiếp tục');
  expect(toasts()).toEqual([toast]);
  expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Côn Đảo');
  // The last receiver may change only once the backend has accepted the receipt.
  expect(getState().InvoiceReducer).toEqual(state.InvoiceReducer);

  // This is the address the invoice was loaded with, yet it must be sent: after a failed save the
  // form can't know which address the backend holds.
  typeText(ADDRESS, stored.buyerAddress);
  // The methods in the answer replace the loaded ones, so the total rises from 121,000 to 130,500.
  backend.on(updatePaymentInvoiceApi, { data: { paymentMethods: [{ ...payAll, totalAmount: 130_500 }] } });
  await press('Tiếp tục');
  see('Xác nhận thông tin', 'đ 130,500');
  expect(backend.calls(updatePaymentInvoiceApi)).toHaveLength(2);
  expect(getState().InvoiceReducer).toEqual({ invoiceName: 'Hà', invoiceAddress: '1 Lê Lợi' });
});

// The columns are the name, the fields laid over `stored`, whether the route allows editing, the
// expected texts, and the stamp's label if there is one. The rows with true show that the seller,
// or an order with its deposit paid, gets a read-only receipt even where the route allows editing.
// With DEPOSITED the headline sum is the 6,101 deposit; with FINISHED it is the remaining 115,899.
test.each<[string, InvoiceDetail, boolean, string[], string?]>([
  ['without editing', {}, false, ['Tiền cọc', 'đ 6,101', '115,899 đ']],
  ['by the seller', { buyerId: 2, payByMethod: payAll }, true, ['Tổng tiền thanh toán', 'An tâm thanh toán']],
  ['after the deposit', { payByMethod: { ...deposit, status: 'DEPOSITED' } }, true, ['đ 6,101'], 'Đã đặt cọc'],
  [
    'after the delivery',
    { payByMethod: { ...deposit, status: 'FINISHED' } },
    true,
    ['đ 115,899', 'Tiền đã cọc', '6,101 đ'],
    'Đã thanh toán',
  ],
  ['without methods', { paymentMethods: null, buyerName: null }, false, ['Tiền thanh toán']],
])('opened %s, the receipt is read-only', async (_, fields, editable, texts, stamp = undefined) => {
  await openOrder({ ...stored, ...fields }, { orderId: 7, editable });
  see('Thông tin biên nhận', ...texts);
  expect(screen.queryByText('Thanh toán')).toBeNull();
  // Without a stamp the query finds null and the chain gives undefined, which equals the omitted
  // fifth column.
  expect(screen.queryByLabelText(/^Đã /)?.props.accessibilityLabel).toBe(stamp);
});

// The two recover at different moments: the invoice before the form can be used, the channels only
// once the payment sheet is open.
test('an invoice and its channels that failed to load are loaded again', async () => {
  backend.on(getAppRemoteConfigApi, new ApiError(601));
  await openOrder(new ApiError(601));
  backend.on(getInvoiceByOrderApi, { data: { ...stored, payByMethod: payAll } });
  await press('Tải lại');
  await press('Tiếp tục');
  await press('Thanh toán');
  await waitForSheet();
  backend.on(getAppRemoteConfigApi, { data: channels });
  await press('Tải lại');
  await press(screen.getByText('Ví'));
  await press('Xác nhận');
  await wait(400);
  expect(backend.calls(getAppRemoteConfigApi)).toHaveLength(3);
  expect(paramsOf('PayAProductByOrder')).toMatchObject({ paymentMethod: 'PAY_ALL' });
});

test('the terms and the safety rules are linked once they are configured', async () => {
  await openOrder({ ...stored, payByMethod: payAll });
  await press('Tiếp tục');
  expect([screen.queryByText('Điều khoản và điều kiện'), screen.queryByLabelText('Tìm hiểu thêm')]).toEqual([
    null,
    null,
  ]);

  // The two ids differ, so swapped links would be noticed.
  await perform(() => setState({ AppConfigReducer: { config: { paymentProcessRule: 5, safetyPaymentRule: 6 } } }));
  await press(screen.getByText('Điều khoản và điều kiện'));
  expect(paramsOf('ThreadDetail')).toEqual({ id: 5 });
  await goBack();
  await press('Tìm hiểu thêm');
  expect(paramsOf('ThreadDetail')).toEqual({ id: 6 });
});

test('a refunded order says so and asks for no payment', async () => {
  // The refund stands behind a success and a null entry, so looking at the first step alone would
  // miss it.
  backend.on(getOrderInfoApi, { data: { progress: [{ result: 'SUCCESS' }, null, { result: 'REFUND' }] } });
  await openOrder({ ...stored, payByMethod: payAll });
  see('Thông tin biên nhận', 'Đơn hàng này đã được hoàn tiền.');
});

// The backend has an invoice ready, but the route names no order to load it for.
test('a route without an order closes', async () => {
  await openOrder(stored, {});
  expect([toasts(), routeNames().includes('InvoiceByOrder')]).toEqual([['Lỗi thông tin biên nhận'], false]);
});

test('buy-now starts from the last receipt', async () => {
  // The invoice arrives with a method, yet the form still asks the buyer to choose one.
  backend.on(getBuyNowInvoiceApi, { data: { ...fresh, payByMethod: deposit } });
  await renderScreen(<InvoiceByProductId />, { name: 'InvoiceByProductId', params: { productId: 9 }, state });
  see('Bấm để chọn');
  await chooseMethod('PAY_ALL');
  typeText(NAME, '');
  await press('Tiếp tục');
  typeText(NAME, 'Hà');
  backend.on(submitReceiptApi, { responseCode: 400, responseText: 'Đã kết thúc' });
  await press('Tiếp tục');
  expect(toasts()).toEqual(['Vui lòng điền tên người nhận hàng', 'Đã kết thúc']);

  backend.on(submitReceiptApi, {});
  await press('Tiếp tục');
  // The address was never typed: it comes from the last receipt in the store. The phone number
  // 0900000001 is sent as +84900000001.
  expect(backend.calls(submitReceiptApi).at(-1)).toMatchObject({
    body: { productId: 9, buyerName: 'Hà', buyerAddress: '2 Pasteur', buyerPhone: '+84900000001' },
  });
  await press('Thanh toán');
  expect(paramsOf('PayAProductByProductId')).toMatchObject({ productId: 9, paymentMethod: 'PAY_ALL' });

  // The payment page was closed, and only the backend knows whether the money has arrived.
  for (const [winnerId, paid] of [
    ['1', undefined],
    [2, true],
    ['1', true],
  ] as const) {
    // Only the third round counts as bought: the first has the right winner but no payment, the
    // second a payment by buyer 2. The profile's id is the number 1 and the winner's the string
    // "1", so the comparison has to bridge the types.
    const product = { id: 9, biddingInfo: { productId: 9, winnerId, paid, orderId: 12 } };
    backend.on(getProductDetail, { data: { product } as never });
    await goBack();
    const isBought = winnerId === '1' && !!paid;
    expect(routeNames().at(-1)).toBe(isBought ? 'InvoiceByOrder' : 'InvoiceByProductId');
    // Opens the payment page again for the next round, except after the last, when the checkout
    // has given way to the order's invoice.
    await (isBought || press('Thanh toán'));
  }
  expect(paramsOf('InvoiceByOrder')).toEqual({ orderId: 12 });
});

test('a receipt that is left while it is being saved opens as it was sent, until it is saved', async () => {
  const route = { name: 'InvoiceByProductId', params: { productId: 9 } } as const;
  const reopen = async () => {
    await goBack();
    await navigate(route.name, route.params);
    await wait();
    expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Côn Đảo');
  };
  backend.on(getBuyNowInvoiceApi, { data: fresh });
  // The store starts without a last receiver, so the address in the reopened form can only come
  // from the receipt being sent.
  await renderScreen(<InvoiceByProductId />, { ...route, state: { MyProfile: state.MyProfile } });
  await chooseMethod('PAY_ALL');
  typeText(NAME, 'Hà');
  typeText(ADDRESS, 'Côn Đảo');
  await press('Tiếp tục');
  await reopen();
  // Reopened twice, because showing the pending receipt once must not use it up.
  await reopen();
  await backend.lastCall(submitReceiptApi).reply(new ApiError(601));

  await chooseMethod('PAY_ALL');
  await press('Tiếp tục');
  await reopen();
  await backend.lastCall(submitReceiptApi).reply();
  expect(unsentWork()).toBe('');
  // The receiver is stored now that the save has succeeded, not when it was sent.
  expect(getState().InvoiceReducer).toEqual({ invoiceName: 'Hà', invoiceAddress: 'Côn Đảo' });
});

// The faked invoice keeps its old address throughout. Once the save is confirmed, "Côn Đảo" is the
// stored address, so typing the old one counts as a change and needs a second request.
test('an address that is changed back after the form was left while saving is stored again', async () => {
  await openOrder({ ...stored, payByMethod: payAll });
  typeText(ADDRESS, 'Côn Đảo');
  await press('Tiếp tục');
  await goBack();
  await navigate('InvoiceByOrder', { orderId: 7, editable: true });
  await wait();
  await backend.lastCall(updatePaymentInvoiceApi).reply();
  expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Côn Đảo');

  typeText(ADDRESS, stored.buyerAddress);
  await press('Tiếp tục');
  expect(backend.calls(updatePaymentInvoiceApi).map(({ body }) => (body as ReceiptFields).buyerAddress)).toEqual([
    'Côn Đảo',
    stored.buyerAddress,
  ]);
});

describe('a correction that is left while it is being saved', () => {
  const reopen = async () => {
    await goBack();
    await navigate('InvoiceByOrder', { orderId: 7, editable: true });
    await wait();
  };
  // Without an argument the save succeeds.
  const answer = (response?: ApiError) => backend.lastCall(updatePaymentInvoiceApi).reply(response);
  const save = async (address: string) => {
    typeText(ADDRESS, address);
    await press('Tiếp tục');
  };
  // The second correction is sent while the backend's invoice already holds the first, "Côn Đảo".
  // "Phú Quốc" in the reopened form can therefore only come from the save still under way.
  const correctAndReopen = async () => {
    await save('Phú Quốc');
    backend.on(getInvoiceByOrderApi, { data: { ...stored, payByMethod: payAll, buyerAddress: 'Côn Đảo' } });
    await reopen();
    expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Phú Quốc');
  };

  // Each test starts with "Côn Đảo" sent and not yet answered.
  beforeEach(async () => {
    await openOrder({ ...stored, payByMethod: payAll });
    await save('Côn Đảo');
  });

  test.each<[string, () => Promise<unknown>]>([
    ['confirmed', () => answer().then(() => press('Quay lại'))],
    [
      'saved while the invoice was loading again',
      async () => {
        // This invoice is requested before the save is answered but arrives after it, still with
        // "1 Lê Lợi". The late answer must not undo the saved address.
        const old = deferred<object>();
        backend.on(getInvoiceByOrderApi, () => old.promise);
        await reopen();
        await answer();
        await old.resolve({ data: { ...stored, payByMethod: payAll } });
        expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Côn Đảo');
      },
    ],
  ])('opens as it was sent, also once it has failed, after an address that was %s', async (_, endFirstSave) => {
    await endFirstSave();
    await correctAndReopen();
    // Even after the failure the form has to open with what the buyer typed last, not with the
    // backend's "Côn Đảo".
    await answer(new ApiError(601));
    await reopen();
    expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('Phú Quốc');
  });

  test('opens as it was sent after an address whose answer was lost', async () => {
    await answer(new ApiError(601));
    await correctAndReopen();
  });
});

test.each<[string, act: () => Promise<unknown>]>([
  ['when the form is sent', () => press('Tiếp tục')],
  [
    'as soon as the auction ends, also if the clock of the phone is slow',
    async () => {
      // The end lies a second ahead by the phone's clock, but the test waits only 300 ms, so the
      // screen must react before its own clock gets there.
      const endAt = new Date(Date.now() + 1000).toISOString();
      await perform(() => findRoom('JOIN_BIDDING', 9, 'ON_BID')!.listeners!.ON_BID!({ productId: 9, endAt }));
      await wait(300);
    },
  ],
])('a buyer who is too late learns it %s, also if the item has no buyer', async (_, act) => {
  backend.on(getBuyNowInvoiceApi, { data: fresh });
  await renderScreen(<InvoiceByProductId />, { name: 'InvoiceByProductId', params: { productId: 9 }, state });
  await chooseMethod('PAY_ALL');
  backend.on(submitReceiptApi, new ApiError(400, 'Phiên đấu giá đã kết thúc'));
  // There is no `biddingInfo`, so the product names no winner.
  backend.on(getProductDetail, { data: { product: { id: 9, statusId: 3 } } as never });
  // Loading the invoice again is refused too, and the text expected below is this message, not the
  // one from sending the form.
  backend.on(getBuyNowInvoiceApi, new ApiError(409, 'Mặt hàng này không còn mua ngay được'));
  await act();
  see('Mặt hàng này không còn mua ngay được');
});

test('a buyer without a phone number types the one for the delivery', async () => {
  await openOrder({ ...stored, buyerPhone: null, payByMethod: payAll });
  await press('Tiếp tục');
  typeText(PHONE, '0912');
  await press('Tiếp tục');
  expect(toasts()).toEqual(['Vui lòng nhập vào số điện thoại người nhận.', 'Số điện thoại chưa đúng định dạng.']);

  // The spaces are dropped and the leading 0 becomes +84.
  typeText(PHONE, '0912 345 678');
  backend.on(updatePaymentInvoiceApi, {});
  await press('Tiếp tục');
  expect(backend.lastCall(updatePaymentInvoiceApi).body).toMatchObject({ buyerPhone: '+84912345678' });
  await press('Thanh toán');
});

// The receiver belongs to the account, so neither signing out nor logging in with another token
// may pass it on to the next user.
test.each([SignOutSuccessAction(), LoginSuccessAction({ token: 'other' })])(
  '$type forgets the last receiver',
  action => {
    setState(state);
    dispatch(action);
    expect(getState().InvoiceReducer).toEqual({ invoiceName: '', invoiceAddress: '' });
  },
);
