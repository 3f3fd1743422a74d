import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { Provider } from 'react-redux';

import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import { getInitialNotificationHandle, onNotificationOpenedHandle } from '@/flows/push/pushRouting';
import { inittialSocket } from '@/flows/socket/inittialSocket';
import { useLaunchProgress } from '@/hooks/navigation/LaunchProgressContext';
import type { PushMessage } from '@/models/PushMessage';
import * as push from '@/platform/push/push';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { SaveNotificationAction, SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { GetNumberOfUnreadSuccessAction } from '@/state/InboxReducer/actions';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

import { useNavigationCommands } from '../navigationCommands';
import { useOpenedPushes } from '../useOpenedPushes';

import { followKeptLink } from './followKeptLink';
import { MainTabbar } from './MainTabbar';

jest.mock('@/platform/badge/badge', () => ({ clearBadge: async () => undefined }));
jest.mock('@/platform/push/push', () => ({
  getInitialPush: async () => undefined,
  getPushToken: async () => 'phone 1',
  onPush: jest.fn(),
  onPushOpened: jest.fn(),
  requestPushPermission: jest.fn(),
}));
jest.mock('@/flows/links/dynamicLinkHelper');
jest.mock('@/flows/push/pushRouting');
jest.mock('@/flows/profile/replayVerifications');
jest.mock('@/flows/socket/inittialSocket');
jest.mock('@/services/socket/socketClient');
jest.mock('@/flows/whatNew/whatNew');
jest.mock('@/utils/functional/versions');
jest.mock('@/screens/home/HomeTab/HomeTab', () => ({
  get HomeTab() {
    return MockHome;
  },
}));

function MockHome() {
  return <Text>{useLaunchProgress().headProgress}</Text>;
}

const container = createNavigationContainerRef<ParamListBase>();
const Stack = createNativeStackNavigator();

function Root() {
  useNavigationCommands(container);
  useOpenedPushes(true);
  return (
    <Provider store={store}>
      <NavigationContainer ref={container} onReady={() => NavigationServices.setContainer(container)}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MainTabbar" component={MainTabbar} />
          {['ProductDetail', 'Chat', 'ThreadDetail', 'Maintaining'].map(name => (
            <Stack.Screen key={name} name={name}>
              {() => null}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
}

const link = 'https://morvani.example/products/7';
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const routes = () => container.getRootState()!.routes.map(({ name }) => name);
const storedLink = () => store.getState().DynamicLinkReducer.dataDynamicLink;
const isFeedShown = () => !!screen.queryByText('COMPLETED', { includeHiddenElements: true });

let dispatched: string[];
let changeAppState: (state: AppStateStatus) => void;
let answerPermission: (answer: 'authorized' | 'denied') => void;

const openItem = (_link?: string, done?: () => void) => {
  NavigationServices.push('ProductDetail', { productId: 1 });
  done?.();
};

/** The app with its first user; the launch chain waits for his answer about notifications. */
async function start() {
  render(<Root />);
  await wait(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(push.requestPushPermission).mockImplementation(
    () =>
      new Promise(resolve => {
        answerPermission = resolve;
      }),
  );
  jest.mocked(getFirebaseMaintaining).mockResolvedValue(undefined);
  jest.mocked(dynamicLinkHelper).mockImplementation(openItem);
  AppState.currentState = 'active';
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener as typeof changeAppState;
    return { remove: () => undefined } as never;
  });

  store.dispatch(LoginSuccessAction({ token: 'a guest' }));
  store.dispatch(SetTourGuideAction('FINISHED'));
  store.dispatch(SetDataDynamicAction());
  store.dispatch(SaveNotificationAction());
  dispatched = [];
  const original = store.dispatch;
  jest.spyOn(store, 'dispatch').mockImplementation(((action: any) => {
    dispatched.push(action.type);
    return original(action);
  }) as never);
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a stored link opens once, and the feed waits until the user is back', async () => {
  store.dispatch(SetDataDynamicAction(link));
  await start();
  expect(dynamicLinkHelper).not.toHaveBeenCalled();
  await act(async () => answerPermission('denied'));
  await wait(350);
  expect(routes()).toEqual(['MainTabbar', 'ProductDetail']);
  expect(storedLink()).toBeUndefined();
  await wait(5000);
  expect(isFeedShown()).toBe(false);

  act(() => container.goBack());
  await wait(1000);
  expect(isFeedShown()).toBe(true);
  expect(dynamicLinkHelper).toHaveBeenCalledTimes(1);
});

test('a link that opens nothing holds the feed back until it has been dealt with', async () => {
  jest.mocked(dynamicLinkHelper).mockImplementation(() => undefined);
  store.dispatch(SetDataDynamicAction(link));
  await start();
  await act(async () => answerPermission('denied'));
  await wait(5000);
  expect(isFeedShown()).toBe(false);
  act(() => jest.mocked(dynamicLinkHelper).mock.lastCall![1]!());
  await wait(350);
  expect(isFeedShown()).toBe(true);
});

test.each([
  [
    'another screen covers the tabs for a moment',
    () => NavigationServices.push('Chat', { inboxId: 1 }),
    () => container.goBack(),
  ],
  ['the tabs begin anew', () => NavigationServices.resetRoot(), () => undefined],
  ['another user signs in', () => store.dispatch(LoginSuccessAction({ token: 'Lan' })), () => undefined],
])('a link is followed exactly once when %s', async (_, disturb, goOn) => {
  for (const moment of [200, 360]) {
    jest.mocked(dynamicLinkHelper).mockClear();
    // Nothing opens: the tabs stay in sight all the while.
    jest.mocked(dynamicLinkHelper).mockImplementation((_link, done) => void setTimeout(() => done?.(), 1000));
    store.dispatch(SetDataDynamicAction(link));
    await start();
    await act(async () => answerPermission('denied'));
    await wait(moment);
    await act(async () => void disturb());
    await wait(20);
    await act(async () => void goOn());
    await act(async () => answerPermission('denied'));
    await wait(3000);
    expect(dynamicLinkHelper).toHaveBeenCalledTimes(1);
    expect(isFeedShown()).toBe(true);
    screen.unmount();
  }
});

test('a link or notification that comes after the launch, while nothing could open it, is followed too', async () => {
  const message: PushMessage = { messageId: '1', data: { action: 'CHAT' } };
  await start();
  await act(async () => answerPermission('authorized'));
  expect(isFeedShown()).toBe(true);
  act(() => NavigationServices.push('Chat', { inboxId: 1 }));
  act(() => void store.dispatch(SaveNotificationAction(message)));
  act(() => void store.dispatch(SetDataDynamicAction(link)));
  await wait(1000);
  expect(dynamicLinkHelper).not.toHaveBeenCalled();

  act(() => container.goBack());
  await wait(1000);
  expect(routes()).toEqual(['MainTabbar', 'ProductDetail']);
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();
  await wait(350);
  act(() => container.goBack());
  await wait(1000);
  expect(jest.mocked(getInitialNotificationHandle).mock.calls).toEqual([[message]]);
  expect(isFeedShown()).toBe(true);
});

test('each session has its own connection and tells where to reach the phone', async () => {
  const calls: string[] = [];
  for (const [name, step] of Object.entries({ inittialSocket, disconnectSocket, clearSocket })) {
    jest.mocked(step).mockImplementation(() => void calls.push(name));
  }
  await start();
  await act(async () => answerPermission('authorized'));
  await wait(0);
  const told = () => dispatched.filter(type => type === '@@login/UPDATE_FCM_TOKEN_REQUEST').length;
  expect([isFeedShown(), told()]).toEqual([true, 1]);

  await act(async () => void store.dispatch(LoginSuccessAction({ token: 'Lan' })));
  expect(isFeedShown()).toBe(false);
  await act(async () => answerPermission('authorized'));
  await wait(0);
  expect([isFeedShown(), told()]).toEqual([true, 2]);

  await act(async () => NavigationServices.resetRoot());
  await wait(0);
  screen.unmount();
  const open = ['inittialSocket', 'disconnectSocket', 'clearSocket'];
  expect(calls).toEqual([...open, ...open, ...open]);
});

test('what a start asks for waits for the end of the home tour', async () => {
  store.dispatch(SetTourGuideAction(undefined as never));
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  const home = { id: 12, shortName: 'Bình Thạnh', isCurrent: true, lat: 10.8, lng: 106.7 };
  store.dispatch(ProfileStatusSuccessAction({ locales: [home] }));
  await start();
  await act(async () => answerPermission('denied'));
  dispatched = [];
  await wait(5000);
  expect(dispatched).toEqual([]);
  await act(async () => void store.dispatch(SetTourGuideAction('FINISHED')));
  await wait(5000);
  expect(dispatched.slice(1)).toEqual([
    '@@sellerRatingBuyer/GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST',
    '@@promotion/PROMOTION_REQUEST',
    '@@filterModal/FILTER_MODAL_REQUEST',
    '@@config/APP_CONFIG_REQUEST',
    '@@bulletin/BADGE_COUNTER_REQUEST',
  ]);
});

test.each([
  ['the open conversation', 'Chat', { inboxId: 5 }, { action: 'CHAT', conversationId: '5' }, []],
  ['another conversation', 'Chat', { inboxId: 5 }, { action: 'CHAT', conversationId: '6' }, ['banner', 'count']],
  ['the open thread', 'ThreadDetail', { id: 5 }, { action: 'FORUM_THREAD_COMMENT', threadId: '5' }, []],
  ['an item', 'Chat', { inboxId: 5 }, { action: 'PRODUCT', productId: '5' }, ['banner']],
])('a push message about %s', async (_, route, params, data, expected) => {
  const seen: string[] = [];
  const onBanner = () => seen.push('banner');
  emitter.on(AppEvents.SHOW_IN_APP_NOTIFICATION, onBanner);
  await start();
  act(() => container.navigate(route, params));
  dispatched = [];
  act(() => jest.mocked(push.onPush).mock.lastCall![0]({ data }));
  emitter.off(AppEvents.SHOW_IN_APP_NOTIFICATION, onBanner);
  expect([...seen, ...dispatched.map(() => 'count')]).toEqual(expected);
});

test('after a while away the app is brought up to date, after an hour it begins anew', async () => {
  const refreshes = [
    '@@profile/PROFILE_REQUEST',
    '@@notification/NOTIFICATION_UNREAD_REQUEST',
    '@@promotion/PROMOTION_REQUEST',
    '@@config/APP_CONFIG_REQUEST',
  ];
  const message: PushMessage = { data: { action: 'CHAT' } };
  const comeBackAfter = async (minutes: number) => {
    act(() => NavigationServices.push('Chat', { inboxId: 1 }));
    act(() => changeAppState('inactive'));
    act(() => changeAppState('background'));
    jest.setSystemTime(Date.now() + minutes * 60_000);
    dispatched = [];
    // The tap on the notification is heard first.
    act(() => jest.mocked(push.onPushOpened).mock.lastCall![0](message));
    await act(async () => changeAppState('active'));
  };
  await start();
  await wait(1000);
  await comeBackAfter(59);
  expect(dispatched).toEqual(refreshes);
  expect(onNotificationOpenedHandle).toHaveBeenCalledWith(message);
  expect(routes()).toEqual(['MainTabbar', 'Chat']);

  jest.mocked(getFirebaseMaintaining).mockResolvedValue({ maintaining: true, title: 'Bảo trì', message: 'Một lát' });
  await comeBackAfter(60);
  await act(async () => answerPermission('denied'));
  expect(routes()).toEqual(['MainTabbar', 'Maintaining']);
  expect(NavigationServices.getCurrentRoute()?.params).toMatchObject({ title: 'Bảo trì', message: 'Một lát' });
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();
  act(() => container.goBack());
  await wait(1000);
  expect(getInitialNotificationHandle).toHaveBeenCalledWith(message);
  expect(onNotificationOpenedHandle).toHaveBeenCalledTimes(1);
});

/** The new tabs open the stored link, and the stored notification once the user is back from it. */
async function expectBothFollowed() {
  await act(async () => answerPermission('denied'));
  await wait(350);
  expect(routes()).toEqual(['MainTabbar', 'ProductDetail']);
  await wait(350);
  act(() => container.goBack());
  await wait(350);
  expect(getInitialNotificationHandle).toHaveBeenCalledTimes(1);
}

test('what brings the user back after an hour is left to the new tabs', async () => {
  await start();
  await act(async () => answerPermission('denied'));
  act(() => changeAppState('background'));
  jest.setSystemTime(Date.now() + 60 * 60_000);
  act(() => jest.mocked(push.onPushOpened).mock.lastCall![0]({ messageId: '1', data: { action: 'CHAT' } }));
  act(() => void store.dispatch(SetDataDynamicAction(link)));
  // The phone brings the app to the front.
  await wait(500);
  expect(dynamicLinkHelper).not.toHaveBeenCalled();
  expect(onNotificationOpenedHandle).not.toHaveBeenCalled();
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();

  await act(async () => changeAppState('active'));
  await expectBothFollowed();
});

test('links and notifications wait for the end of the maintenance', async () => {
  await start();
  await act(async () => answerPermission('denied'));
  act(() => NavigationServices.navigate('Maintaining'));
  act(() => jest.mocked(push.onPushOpened).mock.lastCall![0]({ messageId: '1', data: { action: 'CHAT' } }));
  act(() => void store.dispatch(SetDataDynamicAction(link)));
  act(() => followKeptLink());
  expect(onNotificationOpenedHandle).not.toHaveBeenCalled();
  expect(routes()).toEqual(['MainTabbar', 'Maintaining']);

  await act(async () => NavigationServices.resetRoot());
  await expectBothFollowed();
});

test('the tabs say what waits in them and open when first pressed; the home tab always calls its list', async () => {
  const onHome = jest.fn();
  emitter.on(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK, onHome);
  store.dispatch(GetNumberOfUnreadSuccessAction({ total: 120 }));
  await start();
  expect(screen.queryByText('Tin nhắn sắp có', { includeHiddenElements: true })).toBeNull();
  fireEvent.press(screen.getByLabelText('Tin nhắn, 120 chưa đọc'));
  expect(screen.getByText('Tin nhắn sắp có')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Mặt hàng'));
  fireEvent.press(screen.getByText('Mặt hàng'));
  expect(NavigationServices.getCurrentRoute()?.name).toBe('HomeTab');
  expect(onHome).toHaveBeenCalledTimes(2);
  emitter.off(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK, onHome);
});
