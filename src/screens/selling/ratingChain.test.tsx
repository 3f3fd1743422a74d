/*
 * Plays the rating chain from end to end: an unrated purchase is offered, the buyer confirms or
 * denies it, rates, and is asked about the next. The screens are registered as routes over the
 * main tabs, so the chain opens and closes them itself. Most checks combine the open routes, the
 * `isRating` flag and the number of requests for unrated purchases, which together tell whether
 * the chain ended, went on or was handed over. The fake disk stands for what outlives a screen.
 */
import { screen } from '@testing-library/react-native';

import { unsentWork } from '@/flows/session/unsentWork';
import { ApiError } from '@/models/ApiError';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import { getChatInitializeDataApi, imNotBuyerApi } from '@/services/chat/chatApis';
import {
  getBuyerConifrmDetailApi as detailApi,
  getListBadgeSellerRatingBuyerApi as badgesApi,
  getSellerRatingBuyerApi as ratingApi,
  getUnrateProductSoldToBuyerApi as unratedApi,
} from '@/services/product/productApis';
import { readRecord } from '@/state/core/storedRecord';
import { InboxGetListRequestAction } from '@/state/InboxReducer/inboxList';
import { RatingGetUnrateProductSoldToBuyerAction } from '@/state/SellerRatingBuyerState/actions';
import {
  backend,
  coverScreen,
  dispatch,
  dispatched,
  getState,
  goBack,
  navigate,
  press,
  pressBackButton,
  renderScreen,
  routeNames,
  startWatchers,
  toasts,
  typeText,
  wait,
} from '@/testing';
import { deviceStorage, disk } from '@/testing/storage';

import { BuyerConfirm } from './BuyerConfirm/BuyerConfirm';
import { SellerRatingBuyer } from './SellerRatingBuyer/SellerRatingBuyer';
import { TransactionSuccessful } from './TransactionSuccessful/TransactionSuccessful';

// Jest lifts this call above the imports, so the factory has to load its module itself. `disk`
// comes from the same module, which lets a test read what the app has stored.
jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));

const BADGES_KEY = 'LIST_BADGE_SELLER_RATING_BUYER';
/**
 * The ids start at 1: 'Thân thiện' is 1 and 'Đúng giờ' is 2.
 */
const badges = ['Thân thiện', 'Đúng giờ'].map((name, index) => ({
  id: index + 1,
  name,
  imgNormal: '',
  imgSelected: '',
}));
/**
 * Both fields are needed. A row without `sellerUserId` opens nothing, as a test below shows.
 */
const purchase = { conversationId: 31, sellerUserId: 4 };

const isRating = () => getState().SellerRatingBuyerState.isRating;
const see = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

beforeEach(async () => {
  // A badge list stored by the test before would otherwise be found again.
  disk.delete(BADGES_KEY);
  await renderScreen(<></>, {
    name: 'MainTabbar',
    screens: {
      BuyerConfirm: <BuyerConfirm />,
      SellerRatingBuyer: <SellerRatingBuyer />,
      TransactionSuccessful: <TransactionSuccessful />,
    },
    // Statuses left by an earlier sale must trigger nothing.
    state: {
      AuthPersistent: { session: { token: 'token' } },
      SellerRatingBuyerState: { loadingStatusRating: 'SUCCESS', rejectRatingRequestStatus: 'SUCCESS' },
    },
  });
  startWatchers();
});

/**
 * Offers `row` as the next unrated purchase. `header` is what the chat says of it, and is set
 * first because the chain goes on as soon as the row is answered. The cast lets a test pass an
 * incomplete row.
 */
async function offerPurchase(row: object = purchase, header: ChatHeaderInfo = {}) {
  backend.on(getChatInitializeDataApi, { data: header });
  dispatch(RatingGetUnrateProductSoldToBuyerAction());
  await wait();
  await backend.lastCall(unratedApi).reply({ dataArray: [row as typeof purchase] });
}

/**
 * Opens the form directly, as a seller, without an offer. The `userId` of 5 is what the request
 * later carries as `toUserId`.
 */
async function rateBuyer() {
  await navigate('SellerRatingBuyer', { infoBuyerSelected: { id: 31, userId: 5 }, ratingType: 'SELLER_RATING_BUYER' });
  await wait();
}

test('a buyer confirms and rates, and is then asked about the next purchase', async () => {
  backend.on(badgesApi, { dataArray: badges });
  await offerPurchase();
  await backend.lastCall(detailApi).reply({});
  see('Sản phẩm trên Morvani');
  // The back button must not close the question: the next press still finds its button.
  await pressBackButton();
  await press('Tôi là người mua');
  // The confirmation has given way to the form. It handed the chain over, so the flag is still up
  // and nothing more was asked.
  expect([isRating(), backend.calls(unratedApi).length]).toEqual([true, 1]);

  see('Bạn có hài lòng với người bán này?');
  await press('5 sao');
  // Each press toggles. 'Thân thiện' goes on, off and on again, and so ends up behind 'Đúng giờ':
  // the request carries [2, 1].
  for (const badge of ['Thân thiện', 'Đúng giờ', 'Thân thiện', 'Thân thiện']) {
    await press(badge);
  }
  typeText('Viết lý do của bạn (tùy chọn)', 'Rất tốt');
  await press('Gửi đánh giá');
  const rating = { badges: [2, 1], rating: 5, conversationId: 31, toUserId: 4, message: 'Rất tốt' };
  expect(backend.lastCall(ratingApi).body).toEqual(rating);
  await backend.lastCall(ratingApi).reply();
  see('Chúc mừng bạn đã mua thành công!');
  expect(dispatched()).toContainEqual(InboxGetListRequestAction({ limit: 20, offset: 0 }));

  await press(screen.getByText('Đóng'));
  // The count was still 1 after the confirmation, so the other two requests came with the rating
  // and the closing.
  expect([isRating(), backend.calls(unratedApi).length]).toEqual([false, 3]);
  await backend.lastCall(unratedApi).reply({ dataArray: [{ ...purchase, conversationId: 32 }] });
  expect(backend.lastCall(detailApi).query).toEqual({ conversationId: 32 });
  // The details of purchase 32 are still unanswered, so there is nothing to confirm yet.
  expect(screen.queryByText('Tôi là người mua')).toBeNull();
});

test('a buyer who has completed an order rates at once, without being asked whether he is the buyer', async () => {
  backend.on(badgesApi, { dataArray: badges });
  // The finished order in the chat's answer already proves who bought, so the form opens in place
  // of the question.
  await offerPurchase(purchase, { orderInfo: { result: 'SUCCESS' }, opponentInfo: { id: 4, fullname: 'Thu Hà' } });
  see('Thu Hà');
  await press('5 sao');
  await press('Gửi đánh giá');
  expect(backend.lastCall(ratingApi).body).toMatchObject({ conversationId: 31, toUserId: 4 });
  await backend.lastCall(ratingApi).reply();
  see('Chúc mừng bạn đã mua thành công!');
});

test('a denial is sent once, reports a refusal, and asks for the next purchase when it succeeds', async () => {
  backend.on(detailApi, {});
  await offerPurchase();
  await press('Không phải tôi');
  await press('Không phải tôi');
  // The second press falls while the first denial is unanswered, and sends nothing.
  expect(backend.calls(imNotBuyerApi)).toHaveLength(1);
  await backend.lastCall(imNotBuyerApi).reply({ responseCode: 409, responseText: 'Đang bận' });
  see('Đang bận');
  await press('Đóng');

  await press('Không phải tôi');
  await backend.lastCall(imNotBuyerApi).reply();
  // The second request for a purchase follows the accepted denial; the refused one led to none.
  expect([routeNames(), isRating(), backend.calls(unratedApi).length]).toEqual([['MainTabbar'], false, 2]);
});

test('a confirmation that fails to load can be retried or left, and does not reopen at once', async () => {
  backend.on(detailApi, new ApiError(500));
  await offerPurchase();
  await press('Thử lại');
  expect(backend.calls(detailApi)).toHaveLength(2);
  await press('Để sau');
  // The only request is still that of the offer: 'Để sau' lowers the flag but doesn't ask again.
  expect([routeNames(), isRating(), backend.calls(unratedApi).length]).toEqual([['MainTabbar'], false, 1]);
});

// One check at the end covers both cases. The incomplete row would have added a route under the
// form, the complete one a route above it.
test('nothing opens for an incomplete row, or over a rating screen', async () => {
  await offerPurchase({ conversationId: 31 });
  await rateBuyer();
  await offerPurchase();
  expect(routeNames()).toEqual(['MainTabbar', 'SellerRatingBuyer']);
});

test('a low rating carries no badges; a refused one keeps the choices and offers a way out', async () => {
  // The backend has no badge answer here, so the form must manage with the stored list.
  disk.set(BADGES_KEY, JSON.stringify(badges));
  await rateBuyer();
  await press('4 sao');
  await press('Đúng giờ');
  // Going down from 4 stars to 2 drops the badge chosen before, and the request carries an empty
  // list.
  await press('2 sao');
  see('Bạn không hài lòng với người mua?');
  await pressBackButton();
  await press('Gửi đánh giá');
  expect(backend.lastCall(ratingApi).body).toMatchObject({ badges: [], rating: 2, toUserId: 5 });
  await backend.lastCall(ratingApi).reply({ responseCode: 400, responseText: 'Không hợp lệ' });
  see('Không hợp lệ');
  await press('Đóng');
  expect(screen.getByRole('radio', { name: '2 sao' })).toBeChecked();
  await press('Để sau');
  expect([routeNames(), isRating()]).toEqual([['MainTabbar'], false]);

  // The choice outlives the screen: opened again for the same sale, the form still has 2 stars.
  await rateBuyer();
  expect(screen.getByRole('radio', { name: '2 sao' })).toBeChecked();
  see('Gửi đánh giá');
});

test.each(['SELLER_RATING_BUYER', 'BUYER_RATING_SELLER'] as const)(
  'a rating whose answer was lost closes at the next press and is no longer unsent (%s)',
  async ratingType => {
    backend.on(badgesApi, { dataArray: badges });
    await navigate('SellerRatingBuyer', { infoBuyerSelected: { id: 31, userId: 5 }, ratingType });
    await press('5 sao');
    await press('Gửi đánh giá');
    await backend.lastCall(ratingApi).reply(new ApiError(601));
    await press('Đóng');
    // Without an answer nobody knows whether the rating arrived, so it counts as unsent.
    expect(unsentWork()).not.toBe('');

    await press('Gửi đánh giá');
    // The refusal says that the rating exists already, which settles the matter: the form closes
    // with a toast instead of asking for another try.
    await backend.lastCall(ratingApi).reply(new ApiError(409, 'Đã đánh giá rồi', 409));
    expect([routeNames(), toasts(), unsentWork()]).toEqual([['MainTabbar'], ['Đã đánh giá rồi'], '']);
    // No purchase was offered in this test, so this request comes from the closing form.
    expect(backend.calls(unratedApi)).toHaveLength(1);
  },
);

// Replacing the top route on success would throw away the covering screen. The form has to be
// exchanged underneath, which shows only after going back.
test('a rating that is accepted under another screen leaves that one alone', async () => {
  backend.on(badgesApi, { dataArray: badges });
  await rateBuyer();
  await press('5 sao');
  await press('Gửi đánh giá');
  await coverScreen();
  await backend.lastCall(ratingApi).reply();
  expect(routeNames()).toEqual(['MainTabbar', 'SellerRatingBuyer', 'Cover']);
  await goBack();
  expect(routeNames()).toEqual(['MainTabbar', 'TransactionSuccessful']);
});

// The columns are the stored text, the backend's answer and what is stored afterwards. The first
// text doesn't parse, the other two parse but are no lists. A bad copy is removed even when no new
// list comes to replace it.
test.each([
  ['{broken', { dataArray: badges }, JSON.stringify(badges)],
  ['{"id":1}', new ApiError(601), undefined],
  ['null', {}, undefined],
])('the form opens after the unreadable badge copy %s and the answer %j', async (stored, answer, storedAfter) => {
  disk.set(BADGES_KEY, stored);
  await rateBuyer();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await backend.lastCall(badgesApi).reply(answer);
  await press('5 sao');
  see('Gửi đánh giá');
  // The badge heading appears only if the answer brought a list; the form itself opens either way.
  expect(!!screen.queryByText('Chọn danh hiệu')).toBe(!!storedAfter);
  expect(disk.get(BADGES_KEY)).toBe(storedAfter);
});

test('a rating screen that was open when the app closed no longer counts after the launch', async () => {
  // The state is JSON within JSON: each slice is a string inside the record. Reading drops
  // `isRating` and keeps the slice, now empty.
  disk.set('persist:earlier', JSON.stringify({ SellerRatingBuyerState: '{"isRating":true}' }));
  expect(await readRecord({ storage: deviceStorage, key: 'earlier' })).toEqual({ SellerRatingBuyerState: {} });
});
