/*
 * Exercises the mounted tabs as a whole: the launch chain, stored links and notifications, the
 * session socket, startup requests, foreground pushes and the return from the background. The
 * platform and flow modules are mocked, while the store and navigation are driven through the
 * testing helpers. Most scenarios start the tabs, answer the permission request by hand, let time
 * pass and then look at routes, dispatched actions or calls to the mocks. Until that answer comes
 * the launch chain stands still, so the order of these steps matters.
 */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import { getInitialNotificationHandle, onNotificationOpenedHandle } from '@/flows/push/pushRouting';
import { inittialSocket } from '@/flows/socket/inittialSocket';
import { useLaunchProgress } from '@/hooks/navigation/LaunchProgressContext';
import type { PushMessage } from '@/models/PushMessage';
import * as push from '@/platform/push/push';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { SaveNotificationAction, SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { GetNumberOfUnreadSuccessAction } from '@/state/InboxReducer/actions';
import { LoginSuccessAction, SessionRenewedAction } from '@/state/Login/actions';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import {
  clearDispatched,
  dispatch,
  dispatchedTypes,
  getState,
  goBack,
  navigate,
  perform,
  press,
  renderScreen,
  routeNames,
  setAppState,
  wait,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { getFirebaseMaintaining } from '@/utils/functional/versions';
import { NavigationServices } from '@/utils/NavigationServices';

import { useOpenedPushes } from '../useOpenedPushes';

import { followPendingLink } from './followPendingLink';
import { MainTabbar } from './MainTabbar';

// No initial push means that the app wasn't launched from a notification. onPush and onPushOpened
// merely record the handlers they are given; a test delivers a message by calling the handler from
// the mock's last call.
jest.mock('@/platform/push/push', () => ({
  getInitialPush: async () => undefined,
  getPushToken: async () => 'phone 1',
  onPush: jest.fn(),
  onPushOpened: jest.fn(),
  requestPushPermission: jest.fn(),
}));
// These automatic mocks do nothing and return undefined until a test or beforeEach gives them an
// implementation.
jest.mock('@/flows/links/dynamicLinkHelper');
jest.mock('@/flows/push/pushRouting');
jest.mock('@/flows/profile/replayVerifications');
jest.mock('@/flows/socket/inittialSocket');
jest.mock('@/services/socket/socketClient');
jest.mock('@/flows/whatNew/whatNew');
jest.mock('@/utils/functional/versions');
// A jest.mock factory may refer to outer variables only if their names begin with mock, in either
// case, hence the name MockHome.
jest.mock('@/screens/home/HomeTab/HomeTab', () => ({
  get HomeTab() {
    return MockHome;
  },
}));

/**
 * Prints the launch progress in place of the real feed, so that a test can read it from the
 * screen.
 */
function MockHome() {
  return <Text>{useLaunchProgress().headProgress}</Text>;
}

/**
 * Mounts the hook for opened pushes together with the tabs, because the tests tap a notification
 * and then watch what the tabs do with it.
 */
function Root() {
  useOpenedPushes(true);
  return <MainTabbar />;
}

const link = 'https://morvani.example/products/7';
const storedLink = () => getState().DynamicLinkReducer.dataDynamicLink;
/**
 * Hidden elements are included because another screen may cover the tabs; false then means that
 * the launch isn't completed, not that its text is out of sight.
 */
const isFeedShown = () => !!screen.queryByText('COMPLETED', { includeHiddenElements: true });

/**
 * Settles the latest permission request. Every new request replaces it, so after a remount the
 * test has to answer again.
 */
let answerPermission: (answer: 'authorized' | 'denied') => void;

/**
 * The default way to handle a link: it opens a screen and reports at once that it is done.
 */
const openItem = (_link?: string, done?: () => void) => {
  NavigationServices.push('ProductDetail', { productId: 1 });
  done?.();
};

/** Renders the tabs; the launch chain then waits for the notification permission. */
const start = () => renderScreen(<Root />, { name: 'MainTabbar' });

beforeEach(() => {
  jest.mocked(push.requestPushPermission).mockImplementation(
    () =>
      new Promise(resolve => {
        answerPermission = resolve;
      }),
  );
  // Undefined stands for no maintenance; the test about resuming replaces it with a notice.
  jest.mocked(getFirebaseMaintaining).mockResolvedValue(undefined);
  jest.mocked(dynamicLinkHelper).mockImplementation(openItem);

  // Tests begin with a signed-in session and a finished tour. Those that need another state
  // dispatch it on top of this before they start.
  dispatch(LoginSuccessAction({ token: 'a guest' }));
  dispatch(SetTourGuideAction('FINISHED'));
});

test('a stored link opens once, and the feed waits until the user is back', async () => {
  dispatch(SetDataDynamicAction(link));
  await start();
  expect(dynamicLinkHelper).not.toHaveBeenCalled();
  await perform(() => answerPermission('denied'));
  // After this span the link has been followed and removed from the store.
  await wait(350);
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
  expect(storedLink()).toBeUndefined();
  // The product screen still covers the tabs, so even five seconds must not complete the launch,
  // although the link has already reported that it is done.
  await wait(5000);
  expect(isFeedShown()).toBe(false);

  await goBack();
  await wait(1000);
  expect(isFeedShown()).toBe(true);
  // Coming back to the tabs focuses them again, which must not open the same link a second time.
  expect(dynamicLinkHelper).toHaveBeenCalledTimes(1);
});

test('a link that opens no screen delays the feed until it has been handled', async () => {
  // This handler never calls its done callback, so the launch can't go on by itself.
  jest.mocked(dynamicLinkHelper).mockImplementation(() => undefined);
  dispatch(SetDataDynamicAction(link));
  await start();
  await perform(() => answerPermission('denied'));
  await wait(5000);
  expect(isFeedShown()).toBe(false);
  // The second argument of the last call is the done callback; calling it by hand ends the
  // handling of the link.
  act(() => jest.mocked(dynamicLinkHelper).mock.lastCall![1]!());
  await wait(350);
  expect(isFeedShown()).toBe(true);
});

// Each row holds a name, the interruption and the way back from it. Only the covering screen needs
// a step back; after a reset or another sign-in there is nothing to leave.
test.each([
  ['another screen covers the tabs for a moment', () => NavigationServices.push('Chat', { inboxId: 1 }), goBack],
  ['the tabs are reset', () => NavigationServices.resetRoot(), () => undefined],
  ['another user signs in', () => dispatch(LoginSuccessAction({ token: 'Lan' })), () => undefined],
])('a link is followed exactly once when %s', async (_, interrupt, resume) => {
  // The other tests find the link followed 350 ms after the answer. So 200 interrupts within that
  // span and 360 just after it, while the handler is still at work for its 1000 ms.
  for (const delayMs of [200, 360]) {
    // The count has to start at zero in each pass, since exactly one call is expected per delay.
    jest.mocked(dynamicLinkHelper).mockClear();
    // The link opens no screen, so the tabs stay focused.
    jest.mocked(dynamicLinkHelper).mockImplementation((_link, done) => void setTimeout(() => done?.(), 1000));
    dispatch(SetDataDynamicAction(link));
    await start();
    await perform(() => answerPermission('denied'));
    await wait(delayMs);
    await perform(interrupt);
    await wait(20);
    await resume();
    // Tabs that were mounted anew ask for the permission again. If nobody asked, this settles a
    // promise that is already settled, which has no effect.
    await perform(() => answerPermission('denied'));
    await wait(3000);
    expect(dynamicLinkHelper).toHaveBeenCalledTimes(1);
    expect(isFeedShown()).toBe(true);
    // The second pass needs freshly mounted tabs within the same test.
    screen.unmount();
  }
});

test('a link or notification stored after the launch is followed once the tabs are focused', async () => {
  const message: PushMessage = { messageId: '1', data: { action: 'CHAT' } };
  await start();
  await perform(() => answerPermission('authorized'));
  expect(isFeedShown()).toBe(true);
  // Chat covers the tabs while both the notification and the link are stored, so neither may be
  // followed yet.
  act(() => NavigationServices.push('Chat', { inboxId: 1 }));
  dispatch(SaveNotificationAction(message));
  dispatch(SetDataDynamicAction(link));
  await wait(1000);
  expect(dynamicLinkHelper).not.toHaveBeenCalled();

  await goBack();
  await wait(1000);
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
  // The link goes first. Its product screen then covers the tabs, so the notification waits until
  // the user has come back once more.
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();
  await wait(350);
  await goBack();
  await wait(1000);
  // Comparing the whole list of calls also proves that the message was handled only once.
  expect(jest.mocked(getInitialNotificationHandle).mock.calls).toEqual([[message]]);
  expect(isFeedShown()).toBe(true);
});

test('each session opens its own socket and registers the push token', async () => {
  const calls: string[] = [];
  // The three mocks write their names into one list, so the order across them can be checked as
  // well.
  for (const [name, step] of Object.entries({ inittialSocket, disconnectSocket, clearSocket })) {
    jest.mocked(step).mockImplementation(() => void calls.push(name));
  }
  await start();
  await perform(() => answerPermission('authorized'));
  await wait();
  const tokenUpdates = () => dispatchedTypes().filter(type => type === '@@login/UPDATE_FCM_TOKEN_REQUEST').length;
  expect([isFeedShown(), tokenUpdates()]).toEqual([true, 1]);

  // The same person's new token only needs a new connection.
  dispatch(SessionRenewedAction({ token: 'a renewed guest' }));
  await wait();
  expect(isFeedShown()).toBe(true);

  dispatch(LoginSuccessAction({ token: 'Lan' }));
  await wait();
  // Another user starts the launch chain over, so the feed waits for a new answer.
  expect(isFeedShown()).toBe(false);
  await perform(() => answerPermission('authorized'));
  await wait();
  // Two updates in total: one for the first session and one for Lan, none for the renewed token.
  expect([isFeedShown(), tokenUpdates()]).toEqual([true, 2]);

  await perform(() => NavigationServices.resetRoot());
  await wait();
  screen.unmount();
  const open = ['inittialSocket', 'disconnectSocket', 'clearSocket'];
  // The socket opens four times: at the start, for the renewed token, for Lan and after the reset.
  // Each one is disconnected and cleared before the next opens, the last by the unmount.
  expect(calls).toEqual([...open, ...open, ...open, ...open]);
});

test('the startup requests wait until the home tour has finished', async () => {
  // Takes back the finished tour from beforeEach.
  dispatch(SetTourGuideAction(undefined as never));
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  const home = { id: 12, shortName: 'Bình Thạnh', isCurrent: true, lat: 10.8, lng: 106.7 };
  dispatch(ProfileStatusSuccessAction({ locales: [home] }));
  await start();
  await perform(() => answerPermission('denied'));
  // Forgets the actions of the setup and the launch, so the empty list below speaks for the
  // waiting time alone.
  clearDispatched();
  await wait(5000);
  expect(dispatchedTypes()).toEqual([]);
  dispatch(SetTourGuideAction('FINISHED'));
  await wait(5000);
  // The order counts too, because the lists are compared item by item.
  expect(dispatchedTypes()).toEqual([
    '@@sellerRatingBuyer/GET_UNRATE_PRODUCT_SOLD_TO_BUYER_REQUEST',
    '@@promotion/PROMOTION_REQUEST',
    '@@filterModal/FILTER_MODAL_REQUEST',
    '@@config/APP_CONFIG_REQUEST',
    '@@bulletin/BADGE_COUNTER_REQUEST',
  ]);
});

// Each row gives the open route with its params, the data of the push and the expected effects.
// The ids differ in type, a number in the params and a string in the push, so 5 and '5' have to
// match.
test.each([
  ['the open conversation', 'Chat', { inboxId: 5 }, { action: 'CHAT', conversationId: '5' }, []],
  ['another conversation', 'Chat', { inboxId: 5 }, { action: 'CHAT', conversationId: '6' }, ['banner', 'count']],
  ['the open thread', 'ThreadDetail', { id: 5 }, { action: 'FORUM_THREAD_COMMENT', threadId: '5' }, []],
  ['an item', 'Chat', { inboxId: 5 }, { action: 'PRODUCT', productId: '5' }, ['banner']],
] as const)('a push message about %s', async (_, route, params, data, expected) => {
  const seen: string[] = [];
  const onBanner = () => seen.push('banner');
  emitter.on(AppEvents.SHOW_IN_APP_NOTIFICATION, onBanner);
  await start();
  await navigate(route, params);
  clearDispatched();
  act(() => jest.mocked(push.onPush).mock.lastCall![0]({ data }));
  // Removed before the assertion, so that a failure leaves no listener behind for later tests.
  emitter.off(AppEvents.SHOW_IN_APP_NOTIFICATION, onBanner);
  // Every action dispatched since the clearing appears as 'count', so an unexpected one fails the
  // test too. Banners are listed first, whatever the real order was.
  expect([...seen, ...dispatchedTypes().map(() => 'count')]).toEqual(expected);
});

test('resuming refreshes the data, and resets navigation after an hour in the background', async () => {
  const refreshes = [
    '@@profile/PROFILE_REQUEST',
    '@@notification/NOTIFICATION_UNREAD_REQUEST',
    '@@promotion/PROMOTION_REQUEST',
    '@@config/APP_CONFIG_REQUEST',
  ];
  const message: PushMessage = { data: { action: 'CHAT' } };
  // Opens a chat, sends the app to the background, moves the clock and returns by a notification
  // tap. The actions are cleared before the tap, so what remains belongs to the return.
  const comeBackAfter = async (minutes: number) => {
    act(() => NavigationServices.push('Chat', { inboxId: 1 }));
    await setAppState('inactive');
    await setAppState('background');
    // This moves the date without running any timers, so only code that compares times notices the
    // absence.
    jest.setSystemTime(Date.now() + minutes * 60_000);
    clearDispatched();
    // The notification tap is delivered before the app becomes active.
    act(() => jest.mocked(push.onPushOpened).mock.lastCall![0](message));
    await setAppState('active');
  };
  await start();
  await wait(1000);
  // One minute below the limit the chat stays open and the tap is handled directly.
  await comeBackAfter(59);
  expect(dispatchedTypes()).toEqual(refreshes);
  expect(onNotificationOpenedHandle).toHaveBeenCalledWith(message);
  expect(routeNames()).toEqual(['MainTabbar', 'Chat']);

  jest.mocked(getFirebaseMaintaining).mockResolvedValue({ maintaining: true, title: 'Bảo trì', message: 'Một lát' });
  // Sixty minutes reach the limit: navigation is reset, both chats are gone and the remounted tabs
  // ask for the permission again.
  await comeBackAfter(60);
  await perform(() => answerPermission('denied'));
  expect(routeNames()).toEqual(['MainTabbar', 'Maintaining']);
  expect(NavigationServices.getCurrentRoute()?.params).toMatchObject({ title: 'Bảo trì', message: 'Một lát' });
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();
  await goBack();
  await wait(1000);
  // The second tap was kept until the user left the maintenance screen, and went through the
  // handler for initial notifications. The direct handler therefore still has its single call from
  // the first return.
  expect(getInitialNotificationHandle).toHaveBeenCalledWith(message);
  expect(onNotificationOpenedHandle).toHaveBeenCalledTimes(1);
});

/** The remounted tabs open the stored link, then the stored notification once the user navigates back. */
async function expectBothFollowed() {
  // Needs a stored link and a stored notification, and tabs that have just asked for the
  // permission again.
  await perform(() => answerPermission('denied'));
  await wait(350);
  expect(routeNames()).toEqual(['MainTabbar', 'ProductDetail']);
  await wait(350);
  await goBack();
  await wait(350);
  expect(getInitialNotificationHandle).toHaveBeenCalledTimes(1);
}

test('a link or notification that resumes the app after an hour waits for the remounted tabs', async () => {
  await start();
  await perform(() => answerPermission('denied'));
  await setAppState('background');
  jest.setSystemTime(Date.now() + 60 * 60_000);
  act(() => jest.mocked(push.onPushOpened).mock.lastCall![0]({ messageId: '1', data: { action: 'CHAT' } }));
  dispatch(SetDataDynamicAction(link));
  // The OS takes a moment to bring the app to the foreground.
  await wait(500);
  // The old tabs are about to be replaced, so anything they opened now would be lost in the reset.
  expect(dynamicLinkHelper).not.toHaveBeenCalled();
  expect(onNotificationOpenedHandle).not.toHaveBeenCalled();
  expect(getInitialNotificationHandle).not.toHaveBeenCalled();

  await setAppState('active');
  await expectBothFollowed();
});

test('links and notifications wait until maintenance ends', async () => {
  await start();
  await perform(() => answerPermission('denied'));
  act(() => NavigationServices.navigate('Maintaining'));
  act(() => jest.mocked(push.onPushOpened).mock.lastCall![0]({ messageId: '1', data: { action: 'CHAT' } }));
  dispatch(SetDataDynamicAction(link));
  // Even a direct request to follow the link must leave it stored while the maintenance screen is
  // open.
  act(() => followPendingLink());
  expect(onNotificationOpenedHandle).not.toHaveBeenCalled();
  expect(routeNames()).toEqual(['MainTabbar', 'Maintaining']);

  // The reset removes the maintenance screen and mounts new tabs, which then find both stored
  // items.
  await perform(() => NavigationServices.resetRoot());
  await expectBothFollowed();
});

test('tabs show unread counts and mount lazily; every press on the home tab emits its event', async () => {
  const onHome = jest.fn();
  emitter.on(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK, onHome);
  dispatch(GetNumberOfUnreadSuccessAction({ total: 120 }));
  await start();
  // Hidden elements are searched too, so null means that the inbox isn't mounted at all, not just
  // that it is out of view.
  expect(screen.queryByText('Bạn mua', { includeHiddenElements: true })).toBeNull();
  await press(screen.getByLabelText('Tin nhắn, 120 chưa đọc'), { waitMs: 0 });
  expect(screen.getByText('Bạn mua')).toBeOnTheScreen();
  // The first press switches from the inbox to the home tab and the second finds it already open.
  // Both emit, hence two calls.
  await press([screen.getByText('Mặt hàng'), screen.getByText('Mặt hàng')], { waitMs: 0 });
  expect(NavigationServices.getCurrentRoute()?.name).toBe('HomeTab');
  expect(onHome).toHaveBeenCalledTimes(2);
  emitter.off(AppEvents.HOME_TABBAR_ON_DUPLICATE_CLICK, onHome);
});
