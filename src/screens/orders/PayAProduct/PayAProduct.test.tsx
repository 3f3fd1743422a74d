/*
 * Tests the payment screens with the web page replaced by a mock whose props the tests call
 * themselves. Reporting a reached address or a lost page stands for what happens inside the page,
 * while backend replies and emitted events stand for changes elsewhere. The checks are which
 * outcome the callback gets, how often, and whether the screen had closed by then. Two tables also
 * pin down which addresses count as a result or as a payment page.
 */
import { ApiError } from '@/models/ApiError';
import type { WebPageProps } from '@/platform/webPage/types';
import { getBuyNowInvoiceApi, getInvoiceByOrderApi } from '@/services/invoice/invoiceApis';
import {
  getOrderInfoApi,
  getPaymePurchaseLinkByProductIdApi,
  getPurchaseLinkByPaymeApi,
} from '@/services/orders/orderApis';
import { getProductDetail } from '@/services/product/productApis';
import { findRoom } from '@/services/socket/rooms';
import { backend, coverScreen, goBack, perform, press, renderScreen, routeNames, toasts, wait } from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { PayAProductByOrder, PayAProductByProductId } from './PayAProduct';
import { isPaymentPageAddress, paymentResultAt } from './paymentAddresses';

/**
 * Jest moves the mock below above the imports and lets its factory refer to outer variables only
 * if their names start with mock. The arrow function there reads this one at render time, when it
 * has been set.
 */
const mockShow = jest.fn<null, [WebPageProps]>(() => null);
jest.mock('@/platform/webPage/WebPage', () => ({ WebPage: (props: WebPageProps) => mockShow(props) }));

const SUCCESS = 'https://morvani.test/payment/success';
const FAILURE = 'https://morvani.test/payment/failure';
const NO_PAGE = 'Chưa lấy được thông tin thanh toán. Vui lòng thử lại';

const isOpen = () => routeNames().includes('PayAProductByOrder');
/**
 * Returns whether the payment screen is still open, so the recorded return value shows if it had
 * closed when the callback ran.
 */
const callback = jest.fn(isOpen);
/**
 * Reports all addresses within one step, so the later ones arrive before the screen has had time
 * to react to the first.
 */
const reach = (...addresses: string[]) =>
  perform(() => addresses.forEach(address => mockShow.mock.lastCall![0].onAddress!(address)));

// By default neither the invoice nor the order says that the payment is settled, so a reached
// result decides on its own.
beforeEach(() => {
  backend.on(getInvoiceByOrderApi, { data: {} });
  backend.on(getOrderInfoApi, {});
});

/**
 * Replies to the link request after rendering, so a test can pass a link, a refusal or an answer
 * without data.
 */
async function open(reply: Parameters<ReturnType<typeof backend.lastCall>['reply']>[0]) {
  const params = { orderId: 12, paymentMethod: 'DEPOSIT', callback } as const;
  await renderScreen(<PayAProductByOrder />, { name: 'PayAProductByOrder', params });
  await backend.lastCall(getPurchaseLinkByPaymeApi).reply(reply);
}
const link = { data: { url: 'https://pay.example.vn/p/1' } };

// True is a success, false a failure, and undefined an address that says nothing about the
// payment. Scheme, host, port and the start of the path must all match, so a result address quoted
// in a query doesn't count. Dot segments are resolved first: success/../failure is a failure.
test.each([
  [`${SUCCESS}?id=1`, true],
  [`${SUCCESS}/done`, true],
  [`${FAILURE}?next=${SUCCESS}`, false],
  [`https://pay.example.vn/?return=${SUCCESS}`, undefined],
  ['https://morvani.test.evil.vn/payment/success', undefined],
  ['https://morvani.test@evil.vn/payment/success', undefined],
  ['https://evil.vn\\@morvani.test/payment/success', undefined],
  ['https://morvani.test:8443/payment/success', undefined],
  ['https://morvani.test/payment/success/../failure', false],
  ['http://morvani.test/payment/success', undefined],
  ['https://morvani.test/help/payment/success', undefined],
  ['about:blank', undefined],
])('the result at %s is %s', (address, result) => expect(paymentResultAt(address)).toBe(result));

// Needs a web address, not just text or another scheme, and a host without a dot is refused as
// well.
test.each(['thanh toán', 'javascript:alert(1)//a.vn', 'file:///a.vn', 'https://payme/1', null])(
  '%s is no payment page',
  address => expect(isPaymentPageAddress(address)).toBe(false),
);

test('only the first result counts, and is reported after the screen has closed', async () => {
  await open(link);
  expect(backend.lastCall(getPurchaseLinkByPaymeApi).body).toEqual({ orderId: 12, paymentMethodType: 'DEPOSIT' });
  // The payment page's own address is no result, so the screen stays open.
  await reach(link.data.url);
  expect(isOpen()).toBe(true);

  await reach(SUCCESS, SUCCESS, FAILURE);
  expect(callback.mock.calls).toEqual([[true]]);
  // False means that the payment route was gone when the callback ran.
  expect(callback).toHaveLastReturnedWith(false);
});

test('a page that the system ends half-way closes with a message, unless its result is known', async () => {
  await open(link);
  await perform(() => mockShow.mock.lastCall![0].onLost!());
  expect(isOpen()).toBe(false);
  expect(callback.mock.calls).toEqual([[false, expect.anything()]]);
  expect(toasts()).toEqual([expect.stringContaining('bị gián đoạn')]);

  await open(link);
  // The success arrives under another screen, so closing has to wait. The result is already fixed,
  // and losing the page afterwards neither changes it nor adds a second toast.
  await coverScreen();
  await reach(SUCCESS);
  await perform(() => mockShow.mock.lastCall![0].onLost!());
  await goBack();
  expect(callback.mock.calls.at(-1)).toEqual([true]);
  expect(toasts()).toHaveLength(1);
});

/**
 * The check of the order follows the event after a delay, hence the wait.
 */
const hearNews = () => perform(() => emitter.emit(AppEvents.INBOX_CHANGED)).then(() => wait(300));
const paid = { data: { payByMethod: { status: 'DEPOSITED' as const } } };
const cancelled = { data: { progress: [{ result: 'CANCEL' as const }] } };

test('an order that is paid meanwhile ends the page like its own success, and asks for no second link', async () => {
  await open(link);
  // An invoice without a payment and a failed check are both inconclusive, and must not close a
  // page on which the buyer may be paying.
  for (const answer of [{ data: {} }, new ApiError(601)]) {
    backend.on(getInvoiceByOrderApi, answer);
    await hearNews();
  }
  expect(isOpen()).toBe(true);

  backend.on(getInvoiceByOrderApi, paid);
  await coverScreen();
  await hearNews();
  // The payment is known by now, but closing and reporting wait for the focus to return.
  expect(callback).not.toHaveBeenCalled();
  await goBack();
  expect(isOpen()).toBe(false);
  expect([callback.mock.calls, toasts()]).toEqual([[[true]], []]);
  expect(backend.calls(getPurchaseLinkByPaymeApi)).toHaveLength(1);
});

// A failure address alone doesn't settle the outcome. A paid invoice turns it into true, a
// cancelled order adds an error, and an unreadable state leaves a bare false.
test.each([
  ['is already paid', paid, {}, [true]],
  ['was cancelled', { data: {} }, cancelled, [false, expect.any(Error)]],
  ["can't be read", new ApiError(601), {}, [false]],
])('a payment that fails because the order %s is reported as what it is', async (_, invoice, order, result) => {
  backend.on(getInvoiceByOrderApi, invoice);
  backend.on(getOrderInfoApi, order);
  await open(link);
  // The repeated failure starts a second check, yet one result is reported.
  await reach(FAILURE, FAILURE);
  expect([callback.mock.calls, toasts()]).toEqual([[result], []]);
});

test('a result that arrives under another screen waits until that has closed', async () => {
  await open(link);
  await coverScreen();
  await reach(FAILURE);
  expect(callback).not.toHaveBeenCalled();
  await goBack();
  expect(isOpen()).toBe(false);
  expect(callback.mock.calls).toEqual([[false]]);
});

// The cases are an unusable address, no data, a failed request, and a refusal that still carries a
// link. The last must show the refusal's text and not open the link.
test.each([
  [{ data: { url: 'không có' } }, NO_PAGE],
  [{}, NO_PAGE],
  [new ApiError(409, 'Đã thanh toán'), 'Đã thanh toán'],
  [{ ...link, responseCode: 409, responseText: 'Đã thanh toán' }, 'Đã thanh toán'],
])('without a page the screen says why and closes (%#)', async (reply, message) => {
  await open(reply);
  expect(toasts()).toEqual([message]);
  expect(isOpen()).toBe(false);
  expect(callback.mock.calls).toEqual([[false, expect.objectContaining({ message })]]);
});

async function openBuyNow() {
  const params = { productId: 5, paymentMethod: 'PAY_ALL', callback } as const;
  await renderScreen(<PayAProductByProductId />, { name: 'PayAProductByProductId', params });
  const call = backend.lastCall(getPaymePurchaseLinkByProductIdApi);
  expect(call.body).toEqual({ productId: 5, paymentMethodType: 'PAY_ALL' });
  await call.reply(link);
}

test('a buy-now page takes no money once somebody else has the item', async () => {
  await openBuyNow();
  // The product already names another winner as paid, but the page closes only when the invoice
  // request is refused too: the first bid below leaves it open.
  backend.on(getProductDetail, { data: { product: { id: 5, biddingInfo: { winnerId: 8, paid: true } } } as never });
  const bid = async () => {
    await perform(() => findRoom('JOIN_BIDDING', 5, 'ON_BID')!.listeners!.ON_BID!({ productId: 5 }));
    await wait(300);
  };
  backend.on(getBuyNowInvoiceApi, { data: {} });
  await bid();
  expect(routeNames()).toContain('PayAProductByProductId');

  backend.on(getBuyNowInvoiceApi, new ApiError(409));
  await bid();
  expect(routeNames()).not.toContain('PayAProductByProductId');
  expect(callback.mock.calls).toEqual([[false, expect.any(Error)]]);
});

// Leaving by the back button bypasses the reporting, so the caller hears of neither success nor
// failure.
test('buy-now asks for its own link, and going back reports nothing', async () => {
  await openBuyNow();
  await press('Quay lại');
  expect(routeNames()).not.toContain('PayAProductByProductId');
  expect(callback).not.toHaveBeenCalled();
});
