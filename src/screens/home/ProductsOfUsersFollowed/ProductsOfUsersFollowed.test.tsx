/*
 * Tests the screen that lists items from followed sellers and suggests sellers nearby. The two
 * requests are answered separately through the fake backend, so a test can choose their order,
 * leave one pending or make one fail. Covered are district changes, empty and failed states,
 * following from a card, and the texts a card shows. Each test begins with a district in the store
 * and both requests still open.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { followInteractApi, getFollowingApi } from '@/services/follow/followApis';
import { getProductsOfUserFollowedApi, getSellersNearMeApi } from '@/services/product/productApis';
import type { NearbySeller } from '@/services/product/productTypes';
import { ProfileStatusSuccessAction } from '@/state/MyProfile/actions';
import {
  backend,
  dispatch,
  perform,
  press,
  productPage,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  toasts,
  wait,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { ProductsOfUsersFollowed } from './ProductsOfUsersFollowed';

const ITEMS = getProductsOfUserFollowedApi;
const SELLERS = getSellersNearMeApi;
const offline = new ApiError(601, 'Lỗi internet');

/**
 * The latitude doubles as the district's id, so a different number means a different district.
 */
const moveTo = (lat: number) =>
  dispatch(ProfileStatusSuccessAction({ locales: [{ id: lat, lat, lng: 106, isCurrent: true } as Locale] }));
/**
 * Answers the newest seller request with a single seller; a test passes only the fields it cares
 * about.
 */
const suggest = (seller: Partial<NearbySeller> = {}) =>
  backend.lastCall(SELLERS).reply({ dataArray: [{ userId: 5, fullname: 'Thu Hà', ...seller }] });

beforeEach(async () => {
  moveTo(10);
  await renderScreen(<ProductsOfUsersFollowed />);
  await wait(600);
});

test('a district change reloads items and sellers, and drops stale responses', async () => {
  await backend.lastCall(ITEMS).reply(productPage([1, 2]));
  await scrollToEnd();
  // Both calls are kept before the move, because lastCall will then point to the new district's
  // requests.
  const [nextPage, oldSellers] = [backend.lastCall(ITEMS), backend.lastCall(SELLERS)];

  moveTo(21);
  await wait();
  expect(backend.lastCall(ITEMS).query).toEqual({ offset: 0, limit: 24, lat: 21, lng: 106 });
  expect(backend.calls(SELLERS).map(({ query }) => query.lat)).toEqual([10, 21]);
  await backend.lastCall(ITEMS).reply(productPage([7, 8]));
  await suggest();
  // The old answers arrive after the new ones. Without a check for stale responses, items 3 and 4
  // would be added and the seller would vanish.
  await nextPage.reply(productPage([3, 4], { offset: 2 }));
  await oldSellers.reply({ dataArray: [] });

  expect(screen.getAllByText(/^Món/).map(({ props }) => props.children)).toEqual(['Món 7', 'Món 8']);
  expect(screen.getByText('Thu Hà')).toBeOnTheScreen();
});

test('shows the empty message even without sellers, but not while loading or after a failure', async () => {
  await backend.lastCall(ITEMS).reply(productPage([], { last: true }));
  await backend.lastCall(SELLERS).reply(offline);
  expect(screen.getByText('Không có mặt hàng nào')).toBeOnTheScreen();
  await press('Tải lại');
  await suggest();

  // The event reloads the list, so the empty message has to go until the new answer is in.
  await perform(() => emitter.emit(AppEvents.PRODUCT_CHANGE_FOLLOW));
  expect(screen.queryByText('Không có mặt hàng nào')).toBeNull();
  // Items fail with a server error while sellers fail offline: the error is shown for the items,
  // and the seller from before stays.
  await backend.lastCall(ITEMS).reply(new ApiError(500, 'Lỗi'));
  await backend.lastCall(SELLERS).reply(offline);
  expect(screen.queryByText('Không có mặt hàng nào')).toBeNull();
  expect(screen.getByText('Server xảy ra lỗi!')).toBeOnTheScreen();
  expect(screen.getByText('Thu Hà')).toBeOnTheScreen();
});

/**
 * One complete page of followed users, marked as the last so that no further page is needed.
 */
const following = (ids: number[]) => ({
  dataArray: ids.map(followUserId => ({ followUserId, fullname: '', avatar: '', areaText: '' })),
  pageable: { limit: 100, offset: 0, last: true },
});

test('a card changes only after its follow succeeds, and keeps that across a refresh', async () => {
  backend.on(getFollowingApi, following([]));
  await suggest();
  await press('Quan tâm');
  await backend.lastCall(followInteractApi).reply(offline);

  // The second follow stays unanswered during the refresh. The third press must send nothing,
  // which leaves two calls: the failed one and the pending one.
  await press('Quan tâm');
  await pullToRefresh();
  await suggest();
  await press('Quan tâm');
  expect(backend.calls(followInteractApi)).toHaveLength(2);
  await backend.lastCall(followInteractApi).reply();
  expect(screen.getByText('Đã quan tâm')).toBeOnTheScreen();

  // From here the backend itself lists seller 5 as followed, so the refreshed card must agree with
  // it.
  backend.on(getFollowingApi, following([5]));
  await pullToRefresh();
  await suggest();
  expect(screen.getByText('Đã quan tâm')).toBeOnTheScreen();
});

test('a refused follow keeps the button and shows the reason; a network error shows nothing', async () => {
  backend.on(getFollowingApi, following([]));
  await suggest();
  // Both replies leave the button as it was, but only the refusal carries a text for the user,
  // hence a single toast.
  for (const reply of [offline, { responseCode: 403, responseText: 'Bạn đã bị chặn' }]) {
    await press('Quan tâm');
    await backend.lastCall(followInteractApi).reply(reply);
  }
  expect(screen.getByText('Quan tâm')).toBeOnTheScreen();
  expect(toasts()).toEqual(['Bạn đã bị chặn']);
});

const thumbs = ['a', 'b', 'c'].map(name => `https://pictures.example/${name}`);

test.each<[Partial<NearbySeller>, shown: string, missing: RegExp]>([
  [{ rating: '4.25', numberOfRating: 8 }, '4.3 (8)', /Chưa có/],
  [{ numberOfRating: 2 }, '0 (2)', /NaN/],
  [{ rating: 5, numberOfRating: 0, distance: 0 }, 'Chưa có đánh giá', /km/],
  [{ distance: 1.2, thumbs, saleNumber: 3 }, '< 2km', /\+/],
  [{ thumbs, saleNumber: 10 }, '+7', /undefined/],
])('the card of %j shows "%s"', async (seller, shown, missing) => {
  await suggest(seller);
  expect(screen.getByText(shown)).toBeOnTheScreen();
  expect(screen.queryByText(missing)).toBeNull();
});
