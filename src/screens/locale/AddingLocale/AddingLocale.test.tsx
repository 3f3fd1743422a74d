/*
 * Tests the screen where a user searches for a district and saves it, with permissions, position
 * and the locale services mocked. Each test starts the screen with one saved district, drives it
 * by text and button labels, then checks the requests sent, the store, the alerts or the route.
 * Timing matters throughout: the helpers wait long enough for the debounce unless a test shortens
 * the pause on purpose.
 */
import { screen } from '@testing-library/react-native';

import type { Locale } from '@/models/Locale';
import type { RouteParams } from '@/models/routes';
import { checkPermission, requestPermission } from '@/platform/permissions/permissions';
import { getPosition } from '@/platform/position/position';
import { type SavedLocalesResponse } from '@/services/duskleaf/locale/localeApis';
import {
  dropAndUseLocaleService,
  getLocaleAroundService,
  useLocaleService as saveLocale,
} from '@/services/duskleaf/locale/localeServices';
import {
  alerts,
  deferred,
  getState,
  openedScreens,
  press,
  renderScreen,
  routeNames,
  scrollToEnd,
  success,
  typeText,
  wait,
} from '@/testing';
import { NavigationServices } from '@/utils/NavigationServices';

import { AddingLocale } from './AddingLocale';

jest.mock('@/platform/permissions/permissions');
jest.mock('@/platform/position/position');
jest.mock('@/services/duskleaf/locale/localeServices');

const AROUND = 'Tìm quận/huyện xung quanh';
const home: Locale = { id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7, radius: 3, isCurrent: true };
const open: Locale = { id: 17, shortName: 'Thành phố Thủ Đức', lat: 10.85, lng: 106.75, radius: 15, isOpened: true };
const closed: Locale = { id: 19, shortName: 'Cần Giờ', lat: 10.41, lng: 106.95, isOpened: false };
const locales = [{ ...open, isCurrent: true }];

/**
 * Builds one page of a response. By default it is the first and last, so a test of paging must
 * pass last as false.
 */
const page = (dataArray: Locale[], offset = 0, last = true) => ({
  responseCode: 200,
  dataArray,
  pageable: { limit: 30, offset, last },
});
/**
 * The queries sent so far, oldest first, including the one made when the screen opens.
 */
const queries = () => jest.mocked(getLocaleAroundService).mock.calls.map(([query]) => query);

/**
 * Without params the screen runs as in onboarding. The wait lets the first request go out and its
 * rows appear.
 */
async function start(params?: RouteParams['AddingLocale']) {
  await renderScreen(<AddingLocale />, {
    name: 'AddingLocale',
    params,
    state: { MyProfile: { locales: [home] } },
  });
  await wait(850);
}

/**
 * The default pause is just enough for the debounce to send the search. A shorter one leaves the
 * text typed but not sent.
 */
async function search(text: string, pauseMs = 500) {
  typeText('Bạn đang ở quận / huyện nào?', text);
  await wait(pauseMs);
}

beforeEach(() => {
  jest.mocked(checkPermission).mockResolvedValue('granted');
  jest.mocked(getPosition).mockResolvedValue({ coords: { latitude: 10.8, longitude: 106.6 } });
  jest.mocked(getLocaleAroundService).mockResolvedValue(page([open, closed]));
  jest.mocked(saveLocale).mockResolvedValue(success({ locales }));
});

// "c" is replaced after 499 ms and never sent. "ca" gets the slow answer and "cax" an empty one.
// The slow answer arrives last with a row, yet the empty message must stay.
test('search is debounced and ignores stale responses', async () => {
  await start({ location: { lat: 1, lng: 2 } });
  const slow = deferred<ReturnType<typeof page>>();
  jest.mocked(getLocaleAroundService).mockReturnValueOnce(slow.promise).mockResolvedValueOnce(page([]));
  await search('c', 499);
  await search('ca');
  await search('cax');
  await slow.resolve(page([closed]));

  const first = { limit: 30, offset: 0, lat: 1, lng: 2 };
  expect(queries()).toEqual([first, { ...first, keyword: 'ca' }, { ...first, keyword: 'cax' }]);
  expect(screen.getByText('Không tìm thấy quận/huyện đang tìm')).toBeTruthy();
});

// "x" is typed only 100 ms before the scroll, so the rows still belong to the query without a
// keyword, and the next page must too.
test('the next page uses the query of the loaded rows, not what was typed since', async () => {
  jest.mocked(getLocaleAroundService).mockResolvedValueOnce(page([open], 0, false));
  await start();
  jest.mocked(getLocaleAroundService).mockResolvedValueOnce(page([closed], 1));
  await search('x', 100);
  await scrollToEnd();
  expect(queries().at(-1)).toEqual({ limit: 30, offset: 1 });
  expect(screen.getByText('Cần Giờ')).toBeTruthy();
});

test('a failed search is not shown as empty, and can be retried', async () => {
  jest.mocked(getLocaleAroundService).mockRejectedValueOnce({ status: 600 });
  await start();
  expect(screen.queryByText('Không tìm thấy quận/huyện đang tìm')).toBeNull();
  await press('Tải lại');
  expect(screen.getByText('Cần Giờ')).toBeTruthy();
});

test('a failed save keeps the name; the retry replaces the district once', async () => {
  const call = deferred<SavedLocalesResponse>();
  // The first save fails, and the later ones share a promise that stays pending until the test
  // resolves it.
  jest.mocked(dropAndUseLocaleService).mockRejectedValueOnce(new Error()).mockReturnValue(call.promise);
  await start({ flow: 'AppFlow', droppedLocaleId: 1 });
  await press(open.shortName);
  await press('Lưu tên này');
  expect(alerts()).toEqual([['Lỗi', 'Xảy ra lỗi. Vui lòng thử lại']]);
  expect(getState().MyProfile.locales).toEqual([home]);

  await press('Lưu tên này');
  // Pressed again while the save is pending, which must not send a second request.
  await press('Lưu tên này');
  await call.resolve(success({ locales }));
  await wait(1000);
  // The suggested name is the district's name cut to 12 characters, so "Thành phố Thủ Đức" gives
  // "Thành phố Th".
  const sent = [{ newLocaleId: 17, oldLocaleId: 1, radius: 15, aliasName: 'Thành phố Th' }];
  // Two calls for three presses: the failed one and a single retry, both with the same name.
  expect(jest.mocked(dropAndUseLocaleService).mock.calls).toEqual([sent, sent]);
  expect(getState().MyProfile.locales).toEqual(locales);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('during onboarding the only way out is to choose a district', async () => {
  const resetRoot = jest.spyOn(NavigationServices, 'resetRoot');
  await start();
  expect(screen.queryByText('Thoát')).toBeNull();
  await press(open.shortName);
  await press('Lưu tên này');
  expect(getState().MyProfile.locales).toEqual(locales);
  // Leaving onboarding resets the navigation once instead of going back.
  expect(resetRoot).toHaveBeenCalledTimes(1);
});

test('a district without a name is left out', async () => {
  // The nameless district is also the only closed one, so the missing "Chưa hoạt động" label
  // proves that its row is not drawn.
  jest.mocked(getLocaleAroundService).mockResolvedValue(page([{ ...closed, id: 20, shortName: null! }, open]));
  await start();
  expect(screen.getByText(open.shortName)).toBeOnTheScreen();
  expect(screen.queryByText('Chưa hoạt động')).toBeNull();
});

test('shows why a district cannot be saved', async () => {
  await start();
  await press(/Cần Giờ/);
  await press('Lưu tên này');
  // The closed district can be selected, but the refusal comes before any request.
  expect(saveLocale).not.toHaveBeenCalled();
  expect(alerts()[0]![1]).toContain('Cần Giờ chưa hoạt động');
});

test('locating clears the keyword, and disables the button for a minute', async () => {
  await start();
  await search('go');
  await press(AROUND);
  await wait(1000);
  // The position comes from the mock, and the absent keyword shows that "go" was cleared.
  expect(queries().at(-1)).toEqual({ limit: 30, offset: 0, lat: 10.8, lng: 106.6 });
  // One second has passed since the press, so 59 remain. After 58 more the label shows 1s, and the
  // last second enables the button.
  expect(screen.getByRole('button', { name: `${AROUND} (59s)` })).toBeDisabled();
  await wait(58000);
  expect(screen.getByRole('button', { name: `${AROUND} (1s)` })).toBeDisabled();
  await wait(1000);
  expect(screen.getByRole('button', { name: AROUND })).toBeEnabled();
});

test('a user who denies location access is offered the settings', async () => {
  // The check says denied, so the app may still ask, and the request then comes back blocked.
  jest.mocked(checkPermission).mockResolvedValue('denied');
  jest.mocked(requestPermission).mockResolvedValue('blocked');
  await start();
  await press(AROUND);
  await press('Cho quyền truy cập vị trí');
  // The position must not be read without permission. The screen offering the settings opens
  // instead.
  expect(getPosition).not.toHaveBeenCalled();
  expect(openedScreens()).toEqual([['OnBoardingLocationPermission2', expect.anything()]]);
});
