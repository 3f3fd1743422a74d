import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, FlatList } from 'react-native';
import { Provider } from 'react-redux';

import { type LaunchProgress, LaunchProgressContext } from '@/hooks/navigation/LaunchProgressContext';
import type { Locale } from '@/models/Locale';
import { SORT_COLLECTIONS } from '@/models/SortOption';
import { onBackButton } from '@/platform/backButton/backButton';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import * as profile from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { SetGuidePostAction } from '@/state/TooltipManagement/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { HomeScreen } from './HomeScreen';

const mockTour = { canStart: () => true, start: jest.fn() };
let mockIsFocused = true;

jest.mock('@react-navigation/native', () => ({
  NavigationContext: require('react').createContext(undefined),
  useIsFocused: () => mockIsFocused,
}));
jest.mock('@/components/tour/TourGuide', () => ({ useTourGuide: () => mockTour }));
jest.mock('@/platform/backButton/backButton');
jest.mock('@/services/newsfeed/newsfeedService', () => ({ getNewsfeedService: jest.fn() }));
jest.mock('@/utils/NavigationServices');
jest.mock('@/utils/showToastEx');
jest.mock('./NewsFeedHeader', () => ({ NewsFeedHeader: 'NewsFeedHeader' }));

const home: Locale = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, radius: 5, isCurrent: true };
const cheap = { id: 3, name: 'Dưới 200K' };
const navigation = { isFocused: () => mockIsFocused } as never;

const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const header = () => screen.UNSAFE_getByType('NewsFeedHeader' as never);
const asked = () => jest.mocked(getNewsfeedService).mock.calls.map(([query]) => query);

const inSaved = (change?: Partial<Locale>) => () => {
  store.dispatch(profile.SetUsingLocaleModeAction('SAVED_LOCALE'));
  store.dispatch(profile.ProfileStatusSuccessAction({ locales: [{ ...home, ...change }] }));
};
const inDetected = (change?: Partial<Locale>) => () => {
  store.dispatch(profile.SetUsingLocaleModeAction('CURRENT_LOCALE'));
  store.dispatch(profile.SetCurrentLocaleTempAction({ ...home, ...change }));
};

const homeAt = (headProgress: LaunchProgress) => (
  <Provider store={store}>
    <NavigationContext value={navigation}>
      <LaunchProgressContext value={{ headProgress, updateProgress() {} }}>
        <HomeScreen />
      </LaunchProgressContext>
    </NavigationContext>
  </Provider>
);

async function show(settle = inSaved()) {
  settle();
  render(homeAt('COMPLETED'));
  await pass();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockIsFocused = true;
  jest.mocked(getNewsfeedService).mockResolvedValue({ responseCode: 200, dataArray: [] });
});
afterEach(() => jest.useRealTimers());

test('the feed and the tour wait for the launch, the tour also for being looked at', async () => {
  inSaved()();
  store.dispatch(SetGuidePostAction(true));
  render(homeAt('DYNAMIC_LINK_CHECKED'));
  expect(screen.queryByLabelText('Đang tải')).toBeNull();
  screen.rerender(homeAt('INITIAL_NOTIFICATION_CHECKING'));
  await pass(1000);
  expect(screen.getByLabelText('Đang tải')).toBeTruthy();
  expect(asked()).toEqual([]);

  screen.rerender(homeAt('COMPLETED'));
  await pass(400);
  expect(asked()).toEqual([{ lat: 10.8, lng: 106.7, fromKm: 0, toKm: 5, order: 'NEWEST', limit: 24, offset: 0 }]);
  mockIsFocused = false;
  screen.rerender(homeAt('COMPLETED'));
  await pass(1000);
  expect(mockTour.start).not.toHaveBeenCalled();

  mockIsFocused = true;
  screen.rerender(homeAt('COMPLETED'));
  await pass(450);
  expect(mockTour.start).toHaveBeenCalledTimes(1);
});

test('chips, orders and favourite categories reload once each, and only when something changes', async () => {
  const onRefresh = jest.fn();
  emitter.on(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, onRefresh);
  await show();

  fireEvent(header(), 'chipPress', cheap);
  fireEvent(header(), 'chipPress', { id: -1, name: 'Nghe rao' });
  fireEvent(header(), 'selectOrder', SORT_COLLECTIONS.NEWEST);
  fireEvent(header(), 'selectOrder', SORT_COLLECTIONS.NEAREST);
  act(() => emitter.emit(AppEvents.MY_FAVOURITE_CATE_CHANGED));
  fireEvent(header(), 'chipPress', cheap);
  await pass();

  expect(asked().map(({ order, quickFilterId }) => [order, quickFilterId])).toEqual([
    ['NEWEST', undefined],
    ['NEWEST', 3],
    ['NEAREST', 3],
    ['NEAREST', 3],
    ['NEAREST', undefined],
  ]);
  expect(onRefresh).toHaveBeenCalledTimes(4);
  expect(NavigationServices.navigate).toHaveBeenCalledWith('AudioExperience');
  emitter.off(AppEvents.HOMESCREEN_ON_NEWSFEED_REFRESH, onRefresh);
});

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
  await act(async () => after());

  expect(asked().slice(2)).toMatchObject(reloaded ? [{ ...reloaded, offset: 0, quickFilterId: undefined }] : []);
  expect(header().props.chip).toBe(reloaded ? undefined : cheap);
});

test('an empty feed offers a keyword alert, but not while it is asked again', async () => {
  await show();
  fireEvent.press(screen.getByRole('button', { name: 'Tạo ngay' }));
  await pass(20);
  expect(NavigationServices.navigate).toHaveBeenCalledWith('SaveKey');

  jest.mocked(getNewsfeedService).mockReturnValue(new Promise(() => {}));
  fireEvent(header(), 'chipPress', cheap);
  expect(screen.queryByText('Tạo ngay')).toBeNull();
});

test('the home tab’s button leads to the top only when the feed is on show', async () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  await show();
  for (mockIsFocused of [false, true]) {
    emitter.emit(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK);
  }
  expect(scroll.mock.calls).toEqual([[{ offset: 0, animated: true }]]);
  expect(asked()).toHaveLength(1);
});

test('only two presses of the back button within two seconds leave the app', async () => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  await show();
  const [back] = jest.mocked(onBackButton).mock.lastCall!;

  back();
  await pass(2000);
  back();
  expect(showToastEx).toHaveBeenCalledTimes(2);
  expect(exit).not.toHaveBeenCalled();
  await pass(1900);
  back();
  expect(exit).toHaveBeenCalledTimes(1);
});
