import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Modal } from 'react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { verifyLocaleFn, type VerifyLocaleResult } from '@/services/duskleaf/locale/verifyLocaleFn';
import { joinGroupService } from '@/services/forum/forumServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { UpdateLocale } from '@/state/MyProfile/UpdateLocale';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import {
  type CommunityAuthorizeRef,
  CommunityAuthorizeSheet,
  type CommunityAuthorizeSheetProps,
  type Verdict,
} from './CommunityAuthorizeSheet';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/services/duskleaf/locale/verifyLocaleFn');
jest.mock('@/services/forum/forumServices');
jest.mock('@/utils/NavigationServices');
jest.mock('@/utils/showToastEx');

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true, isVerified: false };
const verified = { ...home, isVerified: true };
const ok: VerifyLocaleResult = { status: 'ok', data: { locale: verified } };
const refusal = (status: number, message: string): VerifyLocaleResult => ({
  status: 'fail',
  reason: 'relate_from_api',
  apiError: new ApiError(status, message),
});

const sheet = createRef<CommunityAuthorizeRef>();
const wentOn = jest.fn();
const isShown = () => screen.queryByRole('header') !== null;
const toasts = () => jest.mocked(showToastEx).mock.calls.map(([text]) => text);

/** Keeps the verdict as screens do, and tells with which one it would go on. */
function Owner(props: Partial<CommunityAuthorizeSheetProps>) {
  const [verdict, setVerdict] = useState<Verdict>();
  const goOn = () => wentOn(verdict);
  return (
    <CommunityAuthorizeSheet
      callback={setVerdict}
      checkers={['UNVERIFY_LOCALE']}
      onJoinAGroupSuccess={goOn}
      onVerifySuccess={goOn}
      ref={sheet}
      {...props}
    />
  );
}

/** In steps, so that each drawing can start what comes next. */
async function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 50) {
    await act(() => jest.advanceTimersByTimeAsync(50));
  }
}

async function press(name: string, ms = 1200) {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(ms);
}

const show = (props?: Partial<CommunityAuthorizeSheetProps>) =>
  render(
    <Provider store={store}>
      <Owner {...props} />
    </Provider>,
  );

async function open() {
  act(() => sheet.current?.open());
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  await pass(300);
}

function answerLater() {
  let answer: (result: VerifyLocaleResult) => void;
  jest.mocked(verifyLocaleFn).mockReturnValue(new Promise(resolve => (answer = resolve)));
  return (result: VerifyLocaleResult) => act(async () => answer(result));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  store.dispatch(ProfileStatusSuccessAction({ locales: [home] }));
});
afterEach(() => jest.useRealTimers());

test('reports each verdict once, and draws nothing before it is opened or for a valid one', () => {
  const callback = jest.fn();
  show({ callback });
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();

  act(() => void store.dispatch(UpdateLocale({ ...home, radius: 3 })));
  act(() => void store.dispatch(UpdateLocale(verified)));
  act(() => sheet.current?.open());
  expect(callback.mock.calls).toEqual([['UNVERIFY_LOCALE'], ['VALID']]);
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
});

test('verifies once, and lets the action go on with the new verdict after the sheet has gone', async () => {
  const answer = answerLater();
  show();
  await open();
  await press('Xác thực ngay');
  await press('Xác thực ngay');
  await answer(ok);
  expect([isShown(), wentOn.mock.calls, toasts()]).toEqual([true, [], []]);

  await pass(1200);
  expect([isShown(), wentOn.mock.calls, toasts()]).toEqual([false, [['VALID']], ['Xác thực thành công!']]);
  expect(jest.mocked(verifyLocaleFn).mock.calls).toEqual([[12]]);
});

test.each<[string, VerifyLocaleResult, string[], unknown[][]]>([
  [
    'blocked access',
    { status: 'fail', reason: 'blocked_permission' },
    ['Bạn đã chặn quyền truy cập định vị của ứng dụng. Vui lòng cho quyền truy cập.'],
    [['VerifyLocationScreen', undefined]],
  ],
  ['elsewhere', refusal(400, 'Bạn ở Quận 1'), ['Bạn ở Quận 1'], [['VerifyLocationScreen', { noBelongLocale: home }]]],
  ['no position', { status: 'fail', reason: 'unavailable_location' }, ['Lấy vị trí thất bại. Vui lòng thử lại.'], []],
  ['no network', refusal(601, 'Lỗi internet'), ['Lỗi internet'], []],
  ['a broken server without words', refusal(500, ''), ['Xảy ra lỗi. Vui lòng thử lại'], []],
  ['no reason', { status: 'fail' }, [], []],
])('%s: the sheet stays unless a screen explains it', async (_, result, told, opened) => {
  jest.mocked(verifyLocaleFn).mockResolvedValue(result);
  show();
  await open();
  await press('Xác thực ngay');
  expect(toasts()).toEqual(told);
  expect(jest.mocked(NavigationServices.navigate).mock.calls).toEqual(opened);
  expect(isShown()).toBe(!opened.length);
  expect(screen.queryByRole('button', { busy: true })).toBeNull();
  expect(wentOn).not.toHaveBeenCalled();
});

test.each([
  [ok, 'Xác thực thành công!', verified],
  [refusal(400, 'Bạn ở Quận 1'), 'Bạn ở Quận 1', home],
])('who closes the sheet while he waits hears the outcome, and is taken nowhere', async (result, told, stored) => {
  const answer = answerLater();
  show();
  await open();
  await press('Xác thực ngay');
  await press('Để sau');
  await answer(result);
  await pass(1200);
  expect([toasts(), store.getState().MyProfile.locales]).toEqual([[told], [stored]]);
  expect(wentOn).not.toHaveBeenCalled();
  expect(NavigationServices.navigate).not.toHaveBeenCalled();
});

test('opens again after it was closed, and leaves when the district is verified elsewhere', async () => {
  show();
  await open();
  await press('Đóng');
  expect(isShown()).toBe(false);
  await open();
  expect(isShown()).toBe(true);

  act(() => void store.dispatch(UpdateLocale(verified)));
  await pass(1200);
  expect([isShown(), wentOn.mock.calls]).toEqual([false, []]);
});

test('joins the group at the second try', async () => {
  jest
    .mocked(joinGroupService)
    .mockRejectedValueOnce(new ApiError(601, 'Lỗi internet'))
    .mockResolvedValueOnce({ responseCode: 200 });
  show({ checkers: ['NOT_IS_MEMBER'], groupToJoin: 3 });
  await open();
  await press('Tham gia');
  expect([isShown(), toasts(), wentOn.mock.calls]).toEqual([true, ['Lỗi internet'], []]);

  await press('Tham gia');
  expect([isShown(), wentOn.mock.calls.length]).toEqual([false, 1]);
  expect(joinGroupService).toHaveBeenLastCalledWith({ groupId: 3 });
});
