/*
 * Drives the offers sheet through the whole product page, using app events, presses and a fake
 * backend. Each test starts from a freshly opened public-offer item. Between them they cover when
 * the offers are requested, whose announced offer is shown as the viewer's, and when the
 * invitation to make an offer is withheld.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getPublicOffersApi } from '@/services/offers/offerApis';
import { getProductDetail } from '@/services/product/productApis';
import { initState } from '@/state/MyProfile/reducer';
import { backend, perform, press, pressBackButton, setState, wait } from '@/testing';
import { itemAnswer, openItem } from '@/testing/productDetail';
import { type AppEventPayloads, AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

const expand = () => perform(() => emitter.emit(AppEvents.PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST));
/**
 * The payload is either an object naming its product or a bare price; both forms are used below.
 */
const announce = (offer: AppEventPayloads['REFRESH_DROP_PRICE_LIST']) =>
  perform(() => emitter.emit(AppEvents.REFRESH_DROP_PRICE_LIST, offer));

beforeEach(() => openItem(itemAnswer({ sellingType: 'PUBLIC_OFFER' })));

test('the offers load at each expansion, and again after a failure', async () => {
  await expand();
  await wait(2500);
  // The event came before the sheet was mounted. It isn't remembered, so even after the delay
  // nothing has been requested.
  expect(backend.calls(getPublicOffersApi)).toEqual([]);

  await expand();
  await backend.lastCall(getPublicOffersApi).reply(new ApiError(601));
  await press('Tải lại');
  await backend.lastCall(getPublicOffersApi).reply({ dataArray: [{ userId: 1, fullname: 'Lan', offerPrice: 5000 }] });
  expect(screen.getByText('5,000đ')).toBeOnTheScreen();

  await pressBackButton();
  await press('Danh sách trả giá');
  // One failed load, one retry and one for the second expansion.
  expect(backend.calls(getPublicOffersApi)).toHaveLength(3);
});

test("only an offer on this item becomes the viewer's own", async () => {
  await wait(2500);
  // An offer on another product leaves the invitation in place.
  await announce({ productId: 8, price: 1000 });
  expect(screen.getByText('Trả giá ngay.')).toBeOnTheScreen();
  await announce({ productId: 7, price: 2000 });
  expect(screen.getByText('2,000đ')).toBeOnTheScreen();
  await announce(3000);
  expect(screen.getByText('3,000đ')).toBeOnTheScreen();
  // The sheet was never expanded here, and two of the three announcements counted for this item.
  expect(backend.calls(getPublicOffersApi)).toHaveLength(2);

  // An offer whose response was lost.
  const publicOfferInfo = { offerNumber: 1, offerPrice: 4000 };
  backend.on(getProductDetail, itemAnswer({ sellingType: 'PUBLIC_OFFER', publicOfferInfo }));
  await perform(() => emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD));
  expect(screen.getByText('4,000đ')).toBeOnTheScreen();
});

test('nobody is asked for an offer before the profile tells buyer from seller', async () => {
  // Puts the profile back to its initial value after the page has opened, so the viewer's role is
  // unknown when the sheet appears.
  await perform(() => setState({ MyProfile: { userProfile: initState.userProfile } }));
  await wait(2500);
  expect(screen.queryByText('Trả giá ngay.')).toBeNull();
});

// Each row sets one field that the section's canOffer condition reads.
test.each([{ statusId: 4 }, { statusId: 1 }, { isBlocked: true }, { blockedByOther: true }] as const)(
  'nobody is asked for an offer that would be refused: %j',
  async fields => {
    const offers = { sellingType: 'PUBLIC_OFFER', publicOfferInfo: { offerNumber: 1 } } as const;
    await openItem(itemAnswer({ ...offers, ...fields }));
    await wait(2500);
    // The pattern is case-sensitive, so the header 'Danh sách trả giá', with its small t, doesn't
    // match it.
    expect(screen.queryByText(/Trả giá/)).toBeNull();
    // Refusing new offers must not hide the existing ones: the list can still be expanded and
    // read.
    backend.on(getPublicOffersApi, { dataArray: [{ userId: 1, fullname: 'Lan', offerPrice: 5000 }] });
    await press('Danh sách trả giá');
    expect(screen.getByText('5,000đ')).toBeOnTheScreen();
  },
);
