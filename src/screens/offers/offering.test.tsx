/*
 * Drives the receipt, offer and free-bargaining screens the way a user would, then answers the
 * waiting requests by hand to control what happens in between. The checks look at request bodies,
 * the route stack, toasts and the remembered recipient, so they cover the order of events as well
 * as the outcome. One receipt form serves two flows, told apart by the price in receiptInfo: with
 * 0 it posts through submitReceiptApi to join, and with a positive price it posts through
 * submitProductInvoiceApi and then runs onFinishInvoiceForMakeOffer to make the offer.
 */
import { screen } from '@testing-library/react-native';

import { openMakeOffer } from '@/flows/product/openMakeOffer';
import { beginSession } from '@/flows/session/beginSession';
import { ApiError } from '@/models/ApiError';
import type { RouteParams } from '@/models/routes';
import { submitReceiptApi } from '@/services/bidding/biddingApis';
import { enableDropPriceApi, submitProductInvoiceApi } from '@/services/offers/offerApis';
import { makeAnOfferApi } from '@/services/product/productApis';
import { LoginSuccessAction } from '@/state/Login/actions';
import {
  backend,
  coverScreen,
  getState,
  goBack,
  navigate,
  paramsOf,
  perform,
  press,
  renderScreen,
  routeNames,
  toasts,
  typeText,
  wait,
} from '@/testing';
import { itemAnswer } from '@/testing/productDetail';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { BiddingConfirmInformation } from './BiddingConfirmInformation/BiddingConfirmInformation';
import { DropPrice } from './DropPrice/DropPrice';
import { MakeOffer } from './MakeOffer/MakeOffer';

/**
 * The tests find the form's fields by these labels, so they have to match the form's wording
 * exactly.
 */
const [NAME, ADDRESS, PHONE] = ['Họ và tên người nhận', 'Địa chỉ nhận hàng', 'Số điện thoại người nhận'];
/**
 * There is no phone number here. Tests that submit the form type one, or get it from the profile
 * that open sets up.
 */
const remembered = { invoiceName: 'Mai', invoiceAddress: '12 Lê Lợi' };
const invoiceParams = { receiptInfo: { productId: 7 }, formStatusParam: 'EDIT' } as const;

describe('the receipt', () => {
  // The spread is shallow: a test that passes its own receiptInfo replaces the whole object and
  // must repeat productId. The profile is copied from the current state so that only its phone
  // number changes.
  const open = (params: Partial<RouteParams['BiddingConfirmInformation']> = {}) =>
    renderScreen(<BiddingConfirmInformation />, {
      name: 'BiddingConfirmInformation',
      below: ['MainTabbar'],
      params: { receiptInfo: { productId: 7 }, formStatusParam: 'EDIT', ...params },
      state: {
        InvoiceReducer: remembered,
        MyProfile: { userProfile: { ...getState().MyProfile.userProfile, phoneNumber: '+84912345678' } },
      },
    });

  // Each case spoils one field while the others stay filled from the store and the profile. A name
  // of spaces counts as missing, letters in the phone field get the request to enter a number, and
  // a number that is too short gets the message about its format.
  test.each([
    [NAME, '  ', 'Vui lòng nhập đủ thông tin người nhận.'],
    [ADDRESS, '', 'Vui lòng nhập đủ thông tin người nhận.'],
    [PHONE, 'abc', 'Vui lòng nhập vào số điện thoại người nhận.'],
    [PHONE, '0123', 'Số điện thoại chưa đúng định dạng.'],
  ])('%s of %p is refused', async (field, text, message) => {
    await open();
    typeText(field, text);
    await press('Tiếp tục');
    expect(screen.getByText(message)).toBeOnTheScreen();
  });

  test('joining remembers the recipient and is announced after the form has closed', async () => {
    const [onJoined, onFinishInvoiceForMakeOffer] = [jest.fn(), jest.fn()];
    emitter.on(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, onJoined);
    // Price 0 selects joining, so the offer callback passed along here must stay unused to the
    // end.
    await open({ receiptInfo: { productId: 7, price: 0 }, onFinishInvoiceForMakeOffer });
    typeText(NAME, ' Lan ');
    typeText(PHONE, '098 765 4321');
    await press('Tiếp tục');
    // Going back to the form and forward again must keep what was typed.
    await press('Quay lại');
    await press('Tiếp tục');
    await press('Xác nhận');
    // The second press comes while the first request is unanswered and must not add another body
    // to the list below.
    await press('Xác nhận');
    // The phone number is normalised, the name is not: spaces inside the number go and its leading
    // 0 becomes +84, while the spaces around the name are sent as typed.
    expect(backend.calls(submitReceiptApi).map(({ body }) => body)).toEqual([
      { productId: 7, buyerName: ' Lan ', buyerAddress: '12 Lê Lợi', buyerPhone: '+84987654321' },
    ]);

    // The reply closes the form at once but the event is held back: right after it onJoined has no
    // calls, and 700 ms later it has its call with the joined bidding.
    await backend.lastCall(submitReceiptApi).reply({ data: { biddingInfo: { productId: 7, isJoined: true } } });
    expect([routeNames(), onJoined.mock.calls]).toEqual([['MainTabbar'], []]);
    await wait(700);
    expect(onJoined).toHaveBeenCalledWith({ productId: 7, isJoined: true });
    expect(getState().InvoiceReducer.invoiceName).toBe(' Lan ');
    expect(onFinishInvoiceForMakeOffer).not.toHaveBeenCalled();
  });

  test('a refused receipt sends no offer, is not remembered, and has the item loaded again', async () => {
    const [onReload, onFinishInvoiceForMakeOffer] = [jest.fn(), jest.fn()];
    emitter.on(AppEvents.PRODUCT_DETAIL_RELOAD, onReload);
    // Registered before the press, so the refusal arrives without a reply by hand. It is an
    // answered request with code 400, not a thrown error.
    backend.on(submitProductInvoiceApi, { responseCode: 400, responseText: 'Đã bán' });
    await open({ receiptInfo: { productId: 7, price: 5000 }, onFinishInvoiceForMakeOffer });
    typeText(NAME, 'Lan');
    await press('Tiếp tục');
    await press('Xác nhận');
    expect(screen.getByText('Đã bán')).toBeOnTheScreen();
    // A different name was typed, yet the store keeps the old one: only an accepted receipt is
    // remembered.
    expect(getState().InvoiceReducer).toMatchObject(remembered);
    expect(onFinishInvoiceForMakeOffer).not.toHaveBeenCalled();
    expect(onReload).toHaveBeenCalledTimes(1);
  });

  test('a receipt on its way can be neither edited nor, once accepted behind another screen, sent again', async () => {
    const onFinishInvoiceForMakeOffer = jest.fn();
    await open({ receiptInfo: { productId: 7, price: 5000 }, onFinishInvoiceForMakeOffer });
    await press('Tiếp tục');
    await press('Xác nhận');
    // The back button must do nothing while the request is open, so the confirmation title is
    // still there.
    await press('Quay lại');
    expect(screen.getByText('Xác nhận thông tin')).toBeOnTheScreen();

    await coverScreen();
    // The covering screen's name is read from the stack, as coverScreen decides which one it is.
    const cover = routeNames().at(-1);
    await backend.lastCall(submitProductInvoiceApi).reply({ responseCode: 200 });
    // The form is taken out from beneath the cover. If it stayed, going back would reach it and
    // the same receipt could be sent twice.
    expect(routeNames()).toEqual(['MainTabbar', cover]);
    expect(onFinishInvoiceForMakeOffer).toHaveBeenCalledTimes(1);
  });

  // The two prices take the test through both endpoints; the reply further down picks the matching
  // one by whether the price is zero.
  test.each([0, 5000])('a receipt that is left on its way opens as it was sent (%s đ), until then', async price => {
    const params = { receiptInfo: { productId: 7, price }, formStatusParam: 'EDIT' } as const;
    await open(params);
    typeText(ADDRESS, '3 Hàm Nghi');
    typeText(PHONE, '0987654321');
    await press('Tiếp tục');
    await press('Xác nhận');
    await goBack();
    // This is a second instance of the form, opened while the first one's request is still
    // waiting. It has to show the address that was sent, not the remembered one.
    await navigate('BiddingConfirmInformation', params);
    expect(screen.getByLabelText(ADDRESS)).toHaveDisplayValue('3 Hàm Nghi');

    await backend.lastCall(price ? submitProductInvoiceApi : submitReceiptApi).reply();
    // The second instance never sent anything itself, but closes when the first one's receipt is
    // accepted.
    expect(routeNames()).toEqual(['MainTabbar']);
  });

  test('an offer is not made in the name of somebody who signs in before its receipt is stored', async () => {
    const onFinishInvoiceForMakeOffer = jest.fn();
    await open({ receiptInfo: { productId: 7, price: 5000 }, onFinishInvoiceForMakeOffer });
    await press('Tiếp tục');
    await press('Xác nhận');
    // The session changes between the request and its answer. Running the callback now would send
    // the offer with the new token.
    await perform(() => beginSession(LoginSuccessAction({ token: 'minh' }, 'username/password')));
    await backend.lastCall(submitProductInvoiceApi).reply({ responseCode: 200 });
    expect(onFinishInvoiceForMakeOffer).not.toHaveBeenCalled();
  });

  test("a stored receipt never shows the viewer's own details", async () => {
    // Only the name is stored in this receipt, while the store and the profile still hold an
    // address and a phone number. Review mode must leave such gaps open, and offer nothing to
    // confirm.
    await open({ receiptInfo: { fullname: 'Lan' }, formStatusParam: 'REVIEW' });
    expect(screen.getByText('Lan')).toBeOnTheScreen();
    expect(screen.queryByText(/Lê Lợi|912345678|Xác nhận/)).toBeNull();
  });
});

test('an offer follows its receipt; the form shows both calls, keeps what was refused, and gives way to the chat', async () => {
  // The receipt form is registered as a real screen, so that confirming the price leads to a form
  // that can be filled in.
  await renderScreen(<MakeOffer />, {
    name: 'MakeOffer',
    params: { productName: 'Ghế', invoiceParams },
    screens: { BiddingConfirmInformation: <BiddingConfirmInformation /> },
    state: { InvoiceReducer: remembered },
  });
  // These digits make a price of 0, which is no offer.
  typeText('Giá bạn muốn trả', '000');
  expect(screen.getByRole('button', { name: 'Xác nhận' })).toBeDisabled();
  // Both separators are dropped, which leaves 123456789012, exactly 12 digits. The next text has
  // 13 and is ignored, so the earlier price is the one sent at the end.
  typeText('Giá bạn muốn trả', '123.456,789012');
  typeText('Giá bạn muốn trả', '123,456,789,0123');
  await press('Xác nhận');
  expect([routeNames(), backend.calls(makeAnOfferApi)]).toEqual([['MainTabbar', 'BiddingConfirmInformation'], []]);

  typeText(PHONE, '0912345678');
  await press('Tiếp tục');
  // From here on the receipt is accepted immediately, and only the offer request waits for a
  // reply.
  backend.on(submitProductInvoiceApi, {});
  // The first answer carries a conversation id although it is a refusal, and must not open the
  // chat. The second is a failed request, which gets the general message. Confirming again after
  // each works only if the form kept its values.
  for (const [answer, message] of [
    [{ responseCode: 400, responseText: 'Giá quá thấp', data: { chatConversationId: 4 } }, 'Giá quá thấp'],
    [new ApiError(500), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    await press('Xác nhận');
    expect(screen.getByRole('button', { name: 'Xác nhận' })).toBeBusy();
    await backend.lastCall(makeAnOfferApi).reply(answer);
    expect(screen.getByText(message)).toBeOnTheScreen();
    await press('Đóng');
  }

  await press('Xác nhận');
  expect(backend.lastCall(makeAnOfferApi).body).toEqual({ productId: 7, amount: 123_456_789_012 });
  await backend.lastCall(makeAnOfferApi).reply({ data: { chatConversationId: 4 } });
  // Both forms have left the stack, so going back from the chat can't reach them.
  expect([routeNames(), paramsOf('Chat')]).toEqual([['MainTabbar', 'Chat'], { inboxId: 4 }]);
});

test('an offer that is accepted after its buyer has moved on leaves him where he is', async () => {
  const onFinishInvoiceForMakeOffer = async () => 4;
  await renderScreen(<BiddingConfirmInformation />, {
    name: 'BiddingConfirmInformation',
    params: { receiptInfo: { productId: 7, price: 5000 }, formStatusParam: 'EDIT', onFinishInvoiceForMakeOffer },
    state: { InvoiceReducer: remembered },
  });
  typeText(PHONE, '0912345678');
  await press('Tiếp tục');
  await press('Xác nhận');
  await coverScreen();
  const cover = routeNames().at(-1);
  await backend.lastCall(submitProductInvoiceApi).reply();
  // An accepted offer would normally open its chat. Here the covering screen stays on top and a
  // toast brings the news.
  expect([routeNames(), toasts()]).toEqual([['MainTabbar', cover], ['Trả giá thành công']]);
});

// The reopened form closes only if it still matches what was sent: same price 5000 and same
// address. A price of 6000 or a changed address is new work that must not be lost.
test.each([
  ['closes', 5000, remembered.invoiceAddress, false],
  ['stays for another price', 6000, remembered.invoiceAddress, true],
  ['stays with what was changed', 5000, '3 Hàm Nghi', true],
])('a form that opens while its offer is being sent %s', async (_, price, address, staysOpen) => {
  const name = 'BiddingConfirmInformation';
  const params = {
    formStatusParam: 'EDIT',
    receiptInfo: { productId: 7, price: 5000 },
    onFinishInvoiceForMakeOffer: async () => 4,
  } as const;
  await renderScreen(<BiddingConfirmInformation />, { name, params, state: { InvoiceReducer: remembered } });
  typeText(PHONE, '0912345678');
  await press('Tiếp tục');
  await press('Xác nhận');
  await goBack();
  await navigate(name, { ...params, receiptInfo: { productId: 7, price } });
  await wait();
  // In the first two cases this retypes the address already in the field, which must not count as
  // a change.
  typeText(ADDRESS, address);
  await backend.lastCall(submitProductInvoiceApi).reply();
  expect([routeNames().includes(name), toasts()]).toEqual([staysOpen, ['Trả giá thành công']]);
});

test('a price typed for one item is never carried over to another', async () => {
  await renderScreen(<MakeOffer />, { name: 'MakeOffer', params: { productName: 'Ghế', invoiceParams } });
  typeText('Giá bạn muốn trả', '900000');
  // The form for the first item stays mounted below the cover, so its 900000 could still turn up
  // when the form opens for item 8.
  await coverScreen();
  await perform(() => openMakeOffer(itemAnswer({ id: 8 }).data));
  expect(screen.getByLabelText('Giá bạn muốn trả')).toHaveDisplayValue('');
});

test('free bargaining is activated by one request at a time, and a refusal keeps the screen', async () => {
  await renderScreen(<DropPrice />, {
    name: 'DropPrice',
    below: ['MainTabbar', 'FAQs'],
    params: { product: { id: 7 } },
  });
  // Two presses before any answer must give one request. After the refusal the button works again.
  await press('Kích hoạt');
  await press('Kích hoạt');
  expect(backend.calls(enableDropPriceApi)).toHaveLength(1);
  await backend.lastCall(enableDropPriceApi).reply({ responseCode: 400, responseText: '' });
  await press('Kích hoạt');
  // Code 205 counts as success too: the screen closes and reveals the one below.
  await backend.lastCall(enableDropPriceApi).reply({ responseCode: 205 });
  expect(toasts()).toEqual(['Có lỗi xảy ra vui lòng thử lại', 'Thao tác thành công']);
  expect(routeNames()).toEqual(['MainTabbar', 'FAQs']);
});
