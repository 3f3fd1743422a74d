/*
 * Tests the home feed through the real screen and store, with the newsfeed service, the tour and
 * the feed's header replaced. Changes are made by dispatching profile actions, emitting app events
 * or firing the header's callbacks, and are mostly judged by the queries that reach the service.
 * The first query in each list is the load on mount, so the expected counts include it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BackHandler, FlatList } from 'react-native';

import { type LaunchProgress, LaunchProgressContext } from '@/hooks/navigation/LaunchProgressContext';
import type { Locale } from '@/models/Locale';
import { SORT_COLLECTIONS } from '@/models/SortOption';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import * as profile from '@/state/MyProfile/actions';
import { SetGuidePostAction } from '@/state/TooltipManagement/actions';
import {
  coverScreen,
  dispatch,
  goBack,
  openedScreens,
  press,
  pressBackButton,
  renderScreen,
  toasts,
  wait,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { HomeScreen } from './HomeScreen';

const mockTour = { canStart: () => true, start: jest.fn(), stop: jest.fn() };

// Jest hoists these mocks above the imports and lets their factories refer to outside variables
// only if the names start with "mock". mockTour is read when the hook is called, by which time it
// has been initialised.
jest.mock('@/components/tour/TourGuide', () => ({
  ...jest.requireActual('@/components/tour/TourGuide'),
  useTourGuide: () => mockTour,
}));
jest.mock('@/services/newsfeed/newsfeedService', () => ({ getNewsfeedService: jest.fn() }));
// A plain string renders as a host element, so the tests can read the header's props and fire its
// callbacks without its real content.
jest.mock('./NewsFeedHeader', () => ({ NewsFeedHeader: 'NewsFeedHeader' }));

const home: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, radius: 5, isCurrent: true };
const cheap = { id: 3, name: 'Dưới 200K' };

const header = () => screen.UNSAFE_getByType('NewsFeedHeader' as never);
/**
 * The query is the service's first argument; the others are dropped.
 */
const queries = () => jest.mocked(getNewsfeedService).mock.calls.map(([query]) => query);

/**
 * Returns a function, so that the table of cases below can list store changes before any test runs
 * them.
 */
const inSaved = (change?: Partial<Locale>) => () =>
  dispatch(
    profile.SetUsingLocaleModeAction('SAVED_LOCALE'),
    profile.ProfileStatusSuccessAction({ locales: [{ ...home, ...change }] }),
  );
/**
 * Same as above for a district detected from the position, which the store keeps apart from the
 * saved ones.
 */
const inDetected = (change?: Partial<Locale>) => () =>
  dispatch(
    profile.SetUsingLocaleModeAction('CURRENT_LOCALE'),
    profile.SetCurrentLocaleTempAction({ ...home, ...change }),
  );

const homeAt = (headProgress: LaunchProgress) => (
  <LaunchProgressContext value={{ headProgress, updateProgress() {} }}>
    <HomeScreen />
  </LaunchProgressContext>
);

async function show(setLocale = inSaved()) {
  setLocale();
  await renderScreen(homeAt('COMPLETED'), { below: [] });
}

// By default the feed loads successfully but has no rows.
beforeEach(() => {
  jest.mocked(getNewsfeedService).mockResolvedValue({ responseCode: 200, dataArray: [] });
});

test('the feed and the tour wait for the launch chain, and the tour also for focus', async () => {
  inSaved()();
  dispatch(SetGuidePostAction(true));
  await renderScreen(homeAt('DYNAMIC_LINK_CHECKED'));
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  screen.rerender(homeAt('INITIAL_NOTIFICATION_CHECKING'));
  await wait(1000);
  expect(screen.getByLabelText('Đang tải')).toBeTruthy();
  expect(queries()).toEqual([]);

  // Only COMPLETED starts the feed. The query takes its position and radius from the saved
  // district, so a radius of 5 becomes toKm 5.
  screen.rerender(homeAt('COMPLETED'));
  await wait(400);
  expect(queries()).toEqual([{ lat: 10.8, lng: 106.7, fromKm: 0, toKm: 5, order: 'NEWEST', limit: 24, offset: 0 }]);
  // Covering the screen before the tour has begun must hold it back, however long the wait.
  await coverScreen();
  await wait(1000);
  expect(mockTour.start).not.toHaveBeenCalled();

  await goBack();
  await wait(450);
  expect(mockTour.start).toHaveBeenCalledTimes(1);
  // Forgets earlier stops, so that the count below belongs to the second covering alone.
  mockTour.stop.mockClear();
  await coverScreen();
  expect(mockTour.stop).toHaveBeenCalledTimes(1);
});

test('changing the chip, order or favourite categories reloads once each; no change, no reload', async () => {
  const onRefresh = jest.fn();
  emitter.on(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, onRefresh);
  await show();

  fireEvent(header(), 'chipPress', cheap);
  // This chip opens the audio screen instead of filtering, so it adds no query.
  fireEvent(header(), 'chipPress', { id: -1, name: 'Nghe rao' });
  await goBack();
  // NEWEST is already the order, so this selection must not reload.
  fireEvent(header(), 'selectOrder', SORT_COLLECTIONS.NEWEST);
  fireEvent(header(), 'selectOrder', SORT_COLLECTIONS.NEAREST);
  act(() => emitter.emit(AppEvents.MY_FAVOURITE_CATE_CHANGED));
  // Pressing the selected chip again clears it.
  fireEvent(header(), 'chipPress', cheap);
  await wait();

  // In turn: the first load, the chip, the new order, the changed categories with chip and order
  // kept, and the cleared chip.
  expect(queries().map(({ order, quickFilterId }) => [order, quickFilterId])).toEqual([
    ['NEWEST', undefined],
    ['NEWEST', 3],
    ['NEAREST', 3],
    ['NEAREST', 3],
    ['NEAREST', undefined],
  ]);
  // Five queries but four events, since the first load isn't a refresh.
  expect(onRefresh).toHaveBeenCalledTimes(4);
  expect(openedScreens()).toEqual([['AudioExperience']]);
  emitter.off(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, onRefresh);
});

// The last column is what the reload's query must contain: an empty object asks only for a reload,
// and undefined for none. A detected district counts as changed when its name differs, not when
// only its position does.
test.each([
  ['another district', inSaved(), inSaved({ id: 13, lat: 11 }), { lat: 11 }],
  ['another radius', inSaved(), inSaved({ radius: 20 }), { toKm: 20 }],
  ['a verification', inSaved({ isVerified: false }), inSaved({ isVerified: true }), {}],
  ['another detected district', inDetected(), inDetected({ shortName: 'Quận 3', lat: 11 }), { lat: 11 }],
  ['a lost verification', inSaved({ isVerified: true }), inSaved({ isVerified: false }), undefined],
  ['a new name', inSaved(), inSaved({ aliasName: 'Nhà' }), undefined],
  ['a new position alone', inDetected(), inDetected({ lat: 10.81 }), undefined],
])('with a chip selected: %s', async (_, before, after, reloaded) => {
  await show(before);
  fireEvent(header(), 'chipPress', cheap);
  after();
  await wait();

  // The first two queries are the load on mount and the chip's, so only those caused by the locale
  // change remain. A reload starts from offset 0 and drops the chip; without one, the chip stays
  // selected.
  expect(queries().slice(2)).toMatchObject(reloaded ? [{ ...reloaded, offset: 0, quickFilterId: undefined }] : []);
  expect(header().props.chip).toBe(reloaded ? undefined : cheap);
});

test('an empty feed offers a keyword alert, but not while it reloads', async () => {
  await show();
  await press('Tạo ngay', { waitMs: 20 });
  expect(openedScreens()).toEqual([['SaveKey']]);
  await goBack();

  // A promise that never settles keeps the reload pending while the prompt is looked for.
  jest.mocked(getNewsfeedService).mockReturnValue(new Promise(() => {}));
  fireEvent(header(), 'chipPress', cheap);
  expect(screen.queryByText('Tạo ngay')).toBeNull();
});

test('pressing the home tab scrolls to the top only when the feed is focused', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  await show();
  await coverScreen();
  emitter.emit(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK);
  await goBack();
  emitter.emit(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK);
  // One call in all: the event sent while the feed was covered scrolled nothing. The scroll
  // doesn't reload either, as the single query shows.
  expect(scroll.mock.calls).toEqual([[{ offset: 0, animated: true }]]);
  expect(queries()).toHaveLength(1);
});

test('the app exits only on two back presses within two seconds', async () => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  await show();

  // Presses exactly 2000 ms apart don't pair up, so each shows its own toast. The third comes 1900
  // ms after the second and exits.
  await pressBackButton();
  await wait(2000);
  await pressBackButton();
  expect(toasts()).toHaveLength(2);
  expect(exit).not.toHaveBeenCalled();
  await wait(1900);
  await pressBackButton();
  expect(exit).toHaveBeenCalledTimes(1);
});
