/*
 * Tests the search screen from the typed text to the request body: suggestions, filters, paging,
 * errors and the alert banner. A fake backend records each request and lets a test choose the
 * order of the replies, while fake screens record where navigation went. Exact body comparisons
 * matter here, because a filter field left over from an earlier search would fail them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { ApiError } from '@/models/ApiError';
import type { SearchResultsParams } from '@/models/routes/search';
import { getAlertKeywordsApi } from '@/services/keywords/keywordApis';
import { searchProductsByKey } from '@/services/product/productApis';
import { getKeywordHistoryApi, getSuggestApi } from '@/services/search/searchApis';
import {
  backend,
  goBack,
  openedScreens,
  paramsOf,
  perform,
  press,
  productPage,
  pullToRefresh,
  renderScreen,
  scrollToEnd,
  typeText,
  wait,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { SearchResults } from './SearchResults';

const shoes = { id: 12, name: 'Giày dép' };
const field = () => screen.getByLabelText(/^Tìm /);
const lastSearch = () => backend.lastCall(searchProductsByKey);

/**
 * The user's district has a radius of 3, which is where the `toKm: 3` in the expected requests
 * comes from. The wait covers the opening, before which the header shows nothing.
 */
async function open(params?: SearchResultsParams) {
  const locales = [{ id: 1, shortName: 'Quận 1', lat: 10, lng: 106, radius: 3, isCurrent: true }];
  await renderScreen(<SearchResults />, {
    name: 'SearchResults',
    params,
    state: { MyProfile: { locales }, CategoryList: { categoryList: [shoes] } },
  });
  await wait(350);
}

/**
 * The default wait is long enough for suggestions to be requested; a shorter one imitates somebody
 * who types on.
 */
async function type(text: string, waitMs = 450) {
  typeText(field(), text);
  await wait(waitMs);
}

test('suggestions follow the newest text, and emphasise their correction as plain text', async () => {
  backend.on(getKeywordHistoryApi, { data: { hotKeywords: ['sofa'] } });
  await open({ keySearch: '', comeFrom: 'HOME_SEARCH' });
  await type('ab');
  // Two letters bring no suggestion request, so the history's hot keyword is still on show.
  expect(screen.getByText('sofa')).toBeOnTheScreen();
  expect(screen.queryByText('Tìm kiếm gần đây')).toBeNull();

  // Replaced after 400 ms, before its request was due, so 'sác' doesn't appear among the calls
  // below.
  await type('sác', 400);
  await type('sách');
  await type('sách C++');
  const [stale, newest, ...others] = backend.calls(getSuggestApi);
  expect([stale!.query, newest!.query, others]).toEqual([{ keyword: 'sách' }, { keyword: 'sách C++' }, []]);
  const suggestion = { suggestion: 'sách c++ cũ', correction: 'C++', categoryId: 12, toPrice: 1_000_000, number: 35 };
  // The replies come in reverse order: the newer text is answered first, and the late answer for
  // 'sách' must not replace it.
  await newest!.reply({ dataArray: [suggestion] });
  await stale!.reply({ dataArray: [{ suggestion: 'sách cũ' }] });
  expect(screen.queryByText('sách cũ')).toBeNull();
  // The correction 'C++' is found in 'sách c++ cũ' despite its capital, and its plus signs are
  // taken literally rather than as a pattern.
  expect(screen.getByText('c++')).toHaveStyle({ color: '#000000' });
  expect(screen.getByText('Trong Giày dép< 1,000,000đ • 35 kết quả')).toBeOnTheScreen();

  await type('sách C++ c');
  // A failed request leaves the earlier suggestions in place, which is why one can still be
  // pressed below.
  await backend.lastCall(getSuggestApi).reply(new ApiError(500));
  expect(backend.calls(searchProductsByKey)).toEqual([]);
  await press(/sách c\+\+ cũ/);
  // The suggestion's category and price go into the search together with its text.
  expect(lastSearch().body).toMatchObject({ search: 'sách c++ cũ', catId: 12, toPrice: 1_000_000, toKm: 3 });
});

test("the modal's filter replaces the old one, and goes on to the next keyword with the user's radius", async () => {
  await open({ keySearch: 'ghế', AdsId: 7 });
  // The part of the body that all three searches of this test share.
  const position = { lat: 10, lng: 106, fromKm: 0, limit: 20, offset: 0 };
  expect(lastSearch().body).toEqual({ ...position, search: 'ghế', adId: 7, toKm: 3 });

  await press('Lọc');
  await perform(() => paramsOf('FilterAdvancedModal').onAcceptFilterCallback!({ adId: 7, shipId: 2 }));
  await goBack();
  // The accepted filter names no distance, and the search goes out with 5 instead of the user's 3.
  // The ad's id isn't sent again, although the accepted filter holds it.
  expect(lastSearch().body).toEqual({ ...position, search: 'ghế', shipId: 2, toKm: 5 });

  fireEvent(field(), 'focus');
  await type('tủ');
  // Submitting, blurring and submitting again within the delay must open one new screen, not two.
  fireEvent(field(), 'submitEditing');
  fireEvent(field(), 'blur');
  fireEvent(field(), 'submitEditing');
  // Exactly the header's delay after submitting; the wait that follows gives the new screen its
  // time.
  await wait(400);
  await wait();
  expect(openedScreens('replace')).toHaveLength(1);
  // The shipping choice is carried over to the new keyword, while the distance is back at 3.
  expect(lastSearch().body).toEqual({ ...position, search: 'tủ', shipId: 2, toKm: 3 });
});

test("a search from outside starts without an earlier one's filter", async () => {
  const size = { id: 4, name: '39' };
  await open({ comeFrom: 'SEARCH', NewsfeedFilterParam: { category: shoes, appendInfo: { size }, shipId: 2 } });
  expect(lastSearch().body).toMatchObject({ appendInfo: { size }, shipId: 2 });
  await perform(() => NavigationServices.navigate('SearchResults', { keySearch: 'xe đạp' }));
  await wait(350);
  // An exact comparison, so a size or shipping choice left from the first search would show up as
  // an extra field.
  expect(lastSearch().body).toEqual({ search: 'xe đạp', lat: 10, lng: 106, fromKm: 0, toKm: 3, limit: 20, offset: 0 });
});

test("the filter of a screen that hasn't searched starts with the user's radius", async () => {
  await open({ keySearch: '', comeFrom: 'HOME_SEARCH' });
  // Ends typing, which puts the filter button back where 'Thoát' was.
  fireEvent(field(), 'blur');
  await press('Lọc');
  expect(paramsOf('FilterAdvancedModal').filterInit).toEqual({ distance: 3 });
});

test('after "Thoát" the loaded list pages on with its keyword, and a refresh drops it', async () => {
  await open({ keySearch: 'ghế' });
  await lastSearch().reply(productPage([1, 2]));
  fireEvent(field(), 'focus');
  await press('Thoát');
  expect(field()).toHaveDisplayValue('');

  // The field is empty by now, but the next page must belong to the list on show: same keyword,
  // and offset 2 after two items.
  await scrollToEnd();
  expect(lastSearch().body).toMatchObject({ search: 'ghế', offset: 2 });
  // A refresh starts over with the screen's present state, which no longer has a keyword.
  await pullToRefresh();
  expect(lastSearch().body).toMatchObject({ search: '', offset: 0 });
  await lastSearch().reply(productPage([], { last: true }));
  // The general text appears because the empty results were loaded without a keyword.
  expect(screen.getByText('KHÔNG CÓ MẶT HÀNG')).toBeOnTheScreen();
});

test('a search without a network shows one error, not two', async () => {
  await open({ keySearch: 'ghế' });
  await lastSearch().reply(new ApiError(601, 'Mất mạng'));
  expect(screen.getByText('Mất kết nối!')).toBeVisible();
  // The general message for a lost connection stands alone; the error's own text must not show
  // beside it.
  expect(screen.queryByText('Mất mạng')).toBeNull();
});

test('a failed page is asked for again only after its popup has been dismissed', async () => {
  await open({ keySearch: 'ghế' });
  await lastSearch().reply(productPage([1, 2]));
  await scrollToEnd();
  await lastSearch().reply(new ApiError(500, 'Đang bảo trì'));
  // The list is hidden behind the popup, but a change of its layout still reports its end.
  await perform(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());
  // The first page and the failed second one; reaching the end behind the popup has added no
  // third.
  expect(backend.calls(searchProductsByKey)).toHaveLength(2);

  await press('Đóng');
  expect(screen.getByText('Món 1')).toBeVisible();
  // With the popup gone, the end of the list asks for the failed page again, and its item joins
  // those already loaded.
  await scrollToEnd();
  await lastSearch().reply(productPage([3], { offset: 2, last: true }));
  expect(screen.getByText('Món 3')).toBeVisible();
});

test('the banner follows the alerts, whatever their capitals and outer spaces', async () => {
  // Differs from the searched 'ghế ' in its capitals and in the side of its space, yet counts as
  // the same keyword.
  backend.on(getAlertKeywordsApi, { data: { keywords: [' GHẾ'] } });
  await open({ keySearch: 'ghế ' });
  await press('Bỏ thông báo');
  // The event comes in while the other screen is in front; the banner's button must have changed
  // by the time the user is back.
  await perform(() => emitter.emit(AppEvents.UNWATCH_A_SEARCH_KEYWORD, { keyword: 'Ghế' }));
  await goBack();
  await press('Tạo thông báo');
  await perform(() => emitter.emit(AppEvents.WATCH_A_SEARCH_KEYWORD, { keyword: 'ghế' }));
  await goBack();

  expect(screen.getByText('Bỏ thông báo')).toBeOnTheScreen();
  // The watched keyword opened the screen without a prefill. The unwatched one was passed on with
  // its trailing space.
  expect(openedScreens()).toEqual([
    ['SaveKey', {}],
    ['SaveKey', { keywords: 'ghế ' }],
  ]);
  // Both changes reached the banner as events, so the list was loaded just once.
  expect(backend.calls(getAlertKeywordsApi)).toHaveLength(1);
});

test('a keyword too long for an alert becomes one of whole words, which counts as its alert', async () => {
  backend.on(getAlertKeywordsApi, { data: { keywords: [] } });
  await open({ keySearch: 'ghế sofa gỗ sồi ba chỗ ngồi màu xanh' });
  await press('Tạo thông báo');
  const { keywords } = paramsOf('SaveKey')!;
  // The last word is dropped whole, which takes the keyword from 36 characters to 31.
  expect(keywords).toBe('ghế sofa gỗ sồi ba chỗ ngồi màu');
  await perform(() => emitter.emit(AppEvents.WATCH_A_SEARCH_KEYWORD, { keyword: keywords! }));
  await goBack();
  // The banner shortens the searched keyword in the same way before comparing, so it recognises
  // the shorter alert as its own.
  expect(screen.getByText('Bỏ thông báo')).toBeOnTheScreen();
});

test('without parameters nothing is searched', async () => {
  await open();
  // Even an explicit refresh sends nothing, and no loading indicator is left waiting for an
  // answer.
  await pullToRefresh();
  expect(backend.calls()).toEqual([]);
  expect(screen.queryByRole('progressbar')).toBeNull();
});
