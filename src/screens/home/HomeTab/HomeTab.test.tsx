import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { TopTabs } from '@/components/layout/TopTabs';
import type { CommunityAuthorizeSheetProps } from '@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet';
import { TourGuideProvider, useTourGuide } from '@/components/tour/TourGuide';
import type { UserProfile } from '@/models/UserProfile';
import { apiRequest } from '@/services/restClient';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { CacheInfoAction, CatchImagesAction } from '@/state/postProduct/actions';
import { hasPostDraft } from '@/state/postProduct/draft';
import { store } from '@/state/store';
import { SetGuidePostAction } from '@/state/TooltipManagement/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { type FeedTab, useFeedTab } from '../FeedTabContext';

import { HomeTab } from './HomeTab';

let feedTab: FeedTab;
let tour: ReturnType<typeof useTourGuide>;
let verification: CommunityAuthorizeSheetProps;
const openVerification = jest.fn();

/* eslint-disable react-hooks/globals -- the stand-ins hand the test what they are given */
function MockFeed() {
  feedTab = useFeedTab();
  tour = useTourGuide();
  return null;
}

function MockVerification({ ref, ...props }: CommunityAuthorizeSheetProps) {
  verification = props;
  useImperativeHandle(ref, () => ({ open: openVerification, close() {} }));
  return null;
}

jest.mock('@/utils/analytics');
jest.mock('@/services/restClient', () => ({ apiRequest: jest.fn() }));
jest.mock('@/components/tour/TourOverlay', () => ({ TourOverlay: () => null }));
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: async () => 'granted',
}));
jest.mock('../HomeScreen/HomeScreen', () => ({ HomeScreen: () => <MockFeed /> }));
jest.mock('../ProductsOfUsersFollowed/ProductsOfUsersFollowed', () => ({}));
jest.mock('@/components/locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet', () => ({
  CommunityAuthorizeSheet: (props: CommunityAuthorizeSheetProps) => <MockVerification {...props} />,
}));

const initialMetrics = {
  frame: { x: 0, y: 0, width: 414, height: 736 },
  insets: { top: 24, right: 0, bottom: 0, left: 0 },
};
const navigate = jest.spyOn(NavigationServices, 'navigate');
const goBack = jest.spyOn(NavigationServices, 'goBack');
const opened = () => navigate.mock.calls.map(([name]) => name);
const lastParams = () => navigate.mock.lastCall![1] as any;

/** In steps, so that each drawing can start what comes next. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    await act(() => jest.advanceTimersByTimeAsync(50));
  }
}

async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(50);
}

const setProfile = (fields: Partial<UserProfile>) =>
  act(() => void store.dispatch(ProfileSuccessAction({ id: 7, accountType: 'EMAIL', ...fields } as UserProfile)));

function show() {
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <TourGuideProvider labels={{} as never} renderTooltip={() => null}>
          <NavigationContainer>
            <TopTabs.Navigator>
              <TopTabs.Screen name="HomeTab" component={HomeTab} options={{ title: 'Mặt hàng' }} />
            </TopTabs.Navigator>
          </NavigationContainer>
        </TourGuideProvider>
      </SafeAreaProvider>
    </Provider>,
  );
}

/** Both counts of the header are answered with `count`, 100 ms later. */
const answerCounts = (count: number, responseCode = 200) =>
  jest.mocked(apiRequest).mockImplementation(path => {
    const data = path.includes('notification') ? { numberUnreadNotification: count } : count;
    return new Promise(resolve => setTimeout(resolve, 100, { data: { responseCode, data } }));
  });

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  answerCounts(0);
  store.dispatch(SignOutSuccessAction());
  store.dispatch(SetGuidePostAction(true));
  setProfile({});
});
afterEach(() => jest.useRealTimers());

describe('the counts', () => {
  const heart = () => screen.getByRole('button', { name: /^Mặt hàng yêu thích/ });
  const bell = () => screen.getByRole('button', { name: /^Thông báo/ });
  const comeBack = async (ms = 150) => {
    emitter.emit(AppEvents.HOMESCREEN_ON_SCREEN_FOCUS);
    await pass(ms);
  };

  test('are asked for once at each look, and stay when that fails', async () => {
    answerCounts(9);
    show();
    await pass(150);
    expect(apiRequest).toHaveBeenCalledTimes(2);

    jest.mocked(apiRequest).mockRejectedValue(new Error('Lost'));
    await comeBack();
    expect(screen.getAllByText('9')).toHaveLength(2);

    answerCounts(10);
    await comeBack();
    expect(screen.getAllByText('9+')).toHaveLength(2);

    answerCounts(0, 204);
    await comeBack();
    expect(heart()).toHaveTextContent('9+');
    expect(bell()).toHaveTextContent('');
  });

  test('a press on the bell takes its badge, which a count under way does not bring back', async () => {
    answerCounts(7);
    show();
    await pass(150);
    await comeBack(50);
    await press('Thông báo, 7');
    await pass(100);
    expect(bell()).toHaveTextContent('');
    expect(opened()).toEqual(['NotificationList']);
  });
});

describe('the bubble', () => {
  const bubble = () => screen.queryByRole('button', { name: /tin mới/ });

  test.each([undefined, 0])('stays for five seconds after the last count, beginning with %p', async stored => {
    setProfile({ totalOfUnreadMessage: stored });
    show();
    await pass(2000);
    setProfile({ totalOfUnreadMessage: 4 });
    await pass(4000);
    setProfile({ totalOfUnreadMessage: 5 });
    await pass(4950);
    expect(bubble()).toHaveTextContent('Bạn có 5 tin mới');
    await pass(50);
    expect(bubble()).toBeNull();
  });

  test.each([
    ['no count in time', undefined, 5000],
    ['a count of 0', 0, 50],
  ])('is gone for good after %s', async (_, totalOfUnreadMessage, ms) => {
    show();
    setProfile({ totalOfUnreadMessage });
    await pass(ms);
    setProfile({ totalOfUnreadMessage: 2 });
    expect(bubble()).toBeNull();
  });
});

describe('the floating button', () => {
  async function canPress() {
    navigate.mockClear();
    fireEvent.press(screen.getByLabelText('Đăng bán', { includeHiddenElements: true }));
    await pass(50);
    return opened().includes('TakePhotos');
  }

  test('takes no press while it is not seen, and of a hide and a show the show counts', async () => {
    show();
    await pass(1300);
    expect(await canPress()).toBe(false);

    feedTab.postButtonRef.current!.animatedHide();
    feedTab.postButtonRef.current!.animatedShow();
    await pass(500);
    expect(await canPress()).toBe(true);

    feedTab.postButtonRef.current!.animatedShow(0, true);
    await pass(600);
    expect(await canPress()).toBe(false);
  });

  test('is there for the tour at once', async () => {
    show();
    act(() => tour.start());
    expect(await canPress()).toBe(true);
  });

  test.each([
    ['Tiếp tục đăng bài cũ', ['PostDescription', { imagesUploading: [{ id: 'a' }] }], true],
    ['Đăng mặt hàng mới', ['TakePhotos', { imagesInit: [], onDone: expect.any(Function) }], false],
  ])('offers a stored draft: "%s"', async (choice, screenOpened, isDraftKept) => {
    store.dispatch(CatchImagesAction({ imagesPostCatch: [{ id: 'a', remoteSource: { status: 'UPLOADING' } }] }));
    show();
    await pass(1500);
    await press('Đăng bán');
    fireEvent(screen.UNSAFE_getByType(Modal), 'show');
    await pass(300);
    await press(choice);
    await pass(1000);
    expect(navigate.mock.calls).toEqual([screenOpened]);
    expect(hasPostDraft()).toBe(isDraftKept);
  });

  test('leads a guest through the sign-in and the verification to the camera, with one press', async () => {
    setProfile({ accountType: 'GUEST' });
    show();
    verification.callback('UNVERIFY_LOCALE');
    await pass(1500);
    await press('Đăng bán');
    expect(lastParams().flow).toBe('WILL_BE_SELLER');

    // The account's own district starts the tabs anew.
    screen.unmount();
    setProfile({});
    show();
    verification.callback('UNVERIFY_LOCALE');
    lastParams().callbackResult();
    await pass(300);
    expect(openVerification).not.toHaveBeenCalled();
    await pass(50);
    expect(openVerification).toHaveBeenCalledTimes(1);

    verification.callback('VALID');
    verification.onVerifySuccess!();
    await pass(50);
    expect(opened()).toEqual(['InAppAuthStack', 'TakePhotos']);
    expect(goBack).not.toHaveBeenCalled();
  });
});

test("a newcomer's first post offers no draft, and the feed takes the invitation's place behind the form", async () => {
  store.dispatch(SetGuidePostAction(false));
  store.dispatch(CacheInfoAction({ name: 'Ghế' }));
  setProfile({ accountType: 'GUEST' });
  show();
  await press('Đăng bán');
  lastParams().callbackResult(true);
  expect(goBack).toHaveBeenCalledTimes(1);
  await pass(350);

  lastParams().onDone([{ id: 'a' }]);
  expect(navigate).toHaveBeenLastCalledWith('PostDescription', { imagesUploading: [{ id: 'a' }] });
  await pass(1950);
  expect(screen.queryByText('Khám phá')).toBeNull();
  await pass(50);
  expect(screen.getByText('Khám phá')).toBeOnTheScreen();
  expect(screen.queryByText('Xem mặt hàng')).toBeNull();
});
