/*
 * Tests the home tab as a whole, with the real header, tabs, post button and bubble around a
 * mocked feed. The mocks store their context and props in module variables, through which a test
 * can drive the button, the tour and the verification sheet. State is set by dispatching actions,
 * and the steps are timed with `wait`, so many checks sit just before or just after a delay ends.
 */
import { act, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';

import { TopTabs } from '@/components/layout/TopTabs';
import type { CommunityAuthorizeSheetProps } from '@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet';
import { PostDraftOffer } from '@/components/posting/PostDraftOffer';
import { useTourGuide } from '@/components/tour/TourGuide';
import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { CacheInfoAction, CatchImagesAction } from '@/state/postProduct/actions';
import { hasPostDraft } from '@/state/postProduct/draft';
import { SetGuidePostAction } from '@/state/TooltipManagement/actions';
import {
  backend,
  delayed,
  dispatch,
  goBack,
  openedScreens,
  paramsOf,
  perform,
  press,
  renderScreen,
  routeNames,
  wait,
  waitForSheet,
} from '@/testing';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { type FeedTab, useFeedTab } from '../FeedTabContext';

import { HomeTab } from './HomeTab';

/**
 * Refreshed on each render of the mocks, so read these only after `show`.
 */
let feedTab: FeedTab;
let tour: ReturnType<typeof useTourGuide>;
let verification: CommunityAuthorizeSheetProps;
const openVerification = jest.fn();

/* eslint-disable react-hooks/globals -- the mocks expose their props and context to the test */
function MockFeed() {
  feedTab = useFeedTab();
  tour = useTourGuide();
  return null;
}

function MockVerification({ ref, ...props }: CommunityAuthorizeSheetProps) {
  verification = props;
  // Replaces the sheet's handle, so a test can tell that the sheet was asked to open without
  // rendering it.
  useImperativeHandle(ref, () => ({ open: openVerification, close() {} }));
  return null;
}

jest.mock('@/utils/analytics');
jest.mock('@/components/tour/TourOverlay', () => ({ TourOverlay: () => null }));
// Grants permissions at once, so no prompt stands between a press and the camera.
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));
// Jest hoists this call above the imports and lets a factory use outside names only if they begin
// with "mock", in any case.
jest.mock('../HomeScreen/HomeScreen', () => ({ HomeScreen: () => <MockFeed /> }));
// No test switches to the second tab, so its module needs no exports.
jest.mock('../ProductsOfUsersFollowed/ProductsOfUsersFollowed', () => ({}));
jest.mock('@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet', () => ({
  CommunityAuthorizeSheet: (props: CommunityAuthorizeSheetProps) => <MockVerification {...props} />,
}));

const opened = () => openedScreens().map(([name]) => name);

const setProfile = (fields: Partial<UserProfile>) =>
  dispatch(ProfileSuccessAction({ id: 7, accountType: 'EMAIL', ...fields } as UserProfile));

/**
 * PostDraftOffer is rendered beside the navigator because the draft tests choose from its sheet.
 */
const show = async () =>
  await renderScreen(
    <>
      <TopTabs.Navigator>
        <TopTabs.Screen name="HomeTab" component={HomeTab} options={{ title: 'Mặt hàng' }} />
      </TopTabs.Navigator>
      <PostDraftOffer />
    </>,
    { name: 'MainTabbar' },
  );

/** Responds to both header count requests with `count` after 100 ms. */
const serveCounts = (count: number, responseCode = 200) =>
  backend.onAny(({ path }) => {
    // The notification count comes inside an object, the favourites count as a bare number.
    const data = path.includes('notification') ? { numberUnreadNotification: count } : count;
    return delayed(100, { responseCode, data });
  });

beforeEach(() => {
  serveCounts(0);
  dispatch(SetGuidePostAction(true));
  setProfile({});
});

describe('the counts', () => {
  const heart = () => screen.getByRole('button', { name: /^Mặt hàng yêu thích/ });
  const bell = () => screen.getByRole('button', { name: /^Thông báo/ });
  // The default of 150 ms outlasts the 100 ms response, while a shorter wait leaves the request
  // pending.
  const refocus = async (ms = 150) => {
    emitter.emit(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS);
    await wait(ms);
  };

  test('are fetched once per focus, and kept when the request fails', async () => {
    serveCounts(9);
    await show();
    await wait(150);
    // One request for each of the two counts.
    expect(backend.calls()).toHaveLength(2);

    backend.onAny(new ApiError(601));
    await refocus();
    expect(screen.getAllByText('9')).toHaveLength(2);

    serveCounts(10);
    await refocus();
    expect(screen.getAllByText('9+')).toHaveLength(2);

    // With a 204 the two badges differ: the heart keeps its 9+, while the bell takes the 0 and
    // empties.
    serveCounts(0, 204);
    await refocus();
    expect(heart()).toHaveTextContent('9+');
    expect(bell()).toHaveTextContent('');
  });

  test('pressing the bell clears its badge, and a pending response does not restore it', async () => {
    serveCounts(7);
    await show();
    await wait(150);
    // The response with 7 is due at 100 ms, so it is still pending at the press 50 ms in, and has
    // arrived by the last check at about 150 ms.
    await refocus(50);
    await press('Thông báo, 7', { waitMs: 50 });
    await goBack();
    await wait(50);
    expect(bell()).toHaveTextContent('');
    expect(opened()).toEqual(['NotificationList']);
  });
});

describe('the bubble', () => {
  const bubble = () => screen.queryByRole('button', { name: /tin mới/ });

  // Each change restarts the five seconds: the count of 4 at 2000 ms moves the end to 7000, and
  // the 5 at 6000 ms moves it to 11000. The bubble is therefore still there at 10950 ms and gone
  // 50 ms later.
  test.each([undefined, 0])('stays for five seconds after the last count change, starting from %p', async stored => {
    setProfile({ totalOfUnreadMessage: stored });
    await show();
    await wait(2000);
    setProfile({ totalOfUnreadMessage: 4 });
    await wait(4000);
    setProfile({ totalOfUnreadMessage: 5 });
    await wait(4950);
    expect(bubble()).toHaveTextContent('Bạn có 5 tin mới');
    await wait(50);
    expect(bubble()).toBeNull();
  });

  test.each([
    ['no count in time', undefined, 5000],
    ['a count of 0', 0, 50],
  ])('does not reappear after %s', async (_, totalOfUnreadMessage, ms) => {
    // The tab is shown before the count is set, so the 0 is not the initial count and ends the
    // notice at once, which is why 50 ms is enough. With no count, the full 5000 ms must pass.
    await show();
    setProfile({ totalOfUnreadMessage });
    await wait(ms);
    setProfile({ totalOfUnreadMessage: 2 });
    expect(bubble()).toBeNull();
  });
});

describe('the floating button', () => {
  // Tells whether a press opens the camera. It finds the button even when hidden, looks only at
  // screens opened since the call, and goes back afterwards so that it can be used again.
  async function canPress() {
    const before = opened().length;
    await press(screen.getByLabelText('Đăng bán', { includeHiddenElements: true }), { waitMs: 50 });
    const hasOpened = opened().slice(before).includes('TakePhotos');
    if (hasOpened) {
      await goBack();
    }
    return hasOpened;
  }

  test('ignores presses while hidden, and a show right after a hide wins', async () => {
    await show();
    // The button is still hidden 1300 ms after mounting; tests that need it wait 1500 ms.
    await wait(1300);
    expect(await canPress()).toBe(false);

    feedTab.postButtonRef.current!.animatedHide();
    feedTab.postButtonRef.current!.animatedShow();
    await wait(500);
    expect(await canPress()).toBe(true);

    // Called with these arguments, animatedShow leaves the button hidden.
    feedTab.postButtonRef.current!.animatedShow(0, true);
    await wait(600);
    expect(await canPress()).toBe(false);
  });

  test('is shown immediately for the tour', async () => {
    await show();
    // Nothing waits for the fade-in here, so the press works only because the tour pins the
    // button.
    act(() => tour.start());
    expect(await canPress()).toBe(true);
  });

  test.each([
    ['Tiếp tục đăng bài cũ', ['PostDescription', { imagesUploading: [{ id: 'a' }] }]],
    ['Đăng mặt hàng mới', ['TakePhotos', { imagesInit: [], onDone: expect.any(Function) }]],
  ])('offers a stored draft, which stays until there are other photos: "%s"', async (choice, screenOpened) => {
    // Either choice opens exactly one screen and keeps the draft: continuing passes on its photo,
    // and a new item starts the camera with no photos but has not replaced the old ones yet.
    dispatch(CatchImagesAction({ imagesPostCatch: [{ id: 'a' }] }));
    await show();
    await wait(1500);
    await press('Đăng bán', { waitMs: 50 });
    await waitForSheet();
    await press(choice, { waitMs: 50 });
    await wait(1000);
    expect(openedScreens()).toEqual([screenOpened]);
    expect(hasPostDraft()).toBe(true);
  });

  test('one press takes a guest through sign-in and verification to the camera', async () => {
    const leave = jest.spyOn(NavigationServices, 'goBack');
    setProfile({ accountType: 'GUEST' });
    await show();
    // Plays the sheet's part by reporting a district that is not verified.
    await perform(() => verification.callback('UNVERIFY_LOCALE'));
    await wait(1500);
    await press('Đăng bán', { waitMs: 50 });
    expect(paramsOf('InAppAuthStack').flow).toBe('WILL_BE_SELLER');

    // The account's own district remounts the tabs.
    const { callbackResult } = paramsOf('InAppAuthStack');
    // `callbackResult` comes from the first mount, yet the flow must go on in the second. The new
    // mount has its own sheet, so the district's state is reported again.
    screen.unmount();
    setProfile({});
    await show();
    await perform(() => verification.callback('UNVERIFY_LOCALE'));
    await perform(() => callbackResult!());
    // Verification must not open at 300 ms but must have opened by 350 ms, which leaves the
    // sign-in screen time to close.
    await wait(300);
    expect(openVerification).not.toHaveBeenCalled();
    await wait(50);
    expect(openVerification).toHaveBeenCalledTimes(1);

    await perform(() => verification.callback('VALID'));
    // Success opens the camera without a second press.
    await perform(() => verification.onVerifySuccess!());
    await wait(50);
    expect(opened()).toEqual(['InAppAuthStack', 'TakePhotos']);
    // The callback got no argument here, and the flow must not navigate back by itself.
    expect(leave).not.toHaveBeenCalled();
  });
});

describe("a new user's first post", () => {
  // Looks for the first tab's title, also when hidden, because the posting form covers the tab by
  // then.
  const isFeedShown = () => !!screen.queryByText('Khám phá', { includeHiddenElements: true });

  beforeEach(() => {
    // Runs after the outer beforeEach and overrides the `true` set there.
    dispatch(SetGuidePostAction(false));
  });

  test('is possible without an account, and the feed replaces the invitation behind the form', async () => {
    setProfile({ accountType: 'GUEST' });
    await show();
    await press('Đăng bán', { waitMs: 50 });
    await perform(() => paramsOf('InAppAuthStack').callbackResult!(true));
    expect(routeNames()).toEqual(['MainTabbar']);
    await wait(350);

    await perform(() => paramsOf('TakePhotos').onDone!([{ id: 'a' }]));
    expect(openedScreens().at(-1)).toEqual(['PostDescription', { imagesUploading: [{ id: 'a' }] }]);
    // The feed's 2000 ms delay is counted from the opening of the form: still the invitation at
    // 1900 ms, the feed at 2000 ms.
    await wait(1900);
    expect(isFeedShown()).toBe(false);
    await wait(100);
    expect(isFeedShown()).toBe(true);
    expect(screen.queryByText('Xem mặt hàng', { includeHiddenElements: true })).toBeNull();
  });

  test('may be a stored draft', async () => {
    // A name without photos is enough of a draft to be offered.
    dispatch(CacheInfoAction({ name: 'Ghế' }));
    setProfile({});
    await show();
    await press('Đăng bán');
    await waitForSheet();
    await press('Tiếp tục đăng bài cũ', { waitMs: 1000 });
    expect(opened()).toEqual(['PostDescription']);
    await wait(2000);
    expect(isFeedShown()).toBe(true);
  });
});
