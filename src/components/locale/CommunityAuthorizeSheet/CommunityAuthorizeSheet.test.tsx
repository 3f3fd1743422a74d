/*
 * Tests the permission check and its sheet against the real profile state, with both services
 * mocked. Most tests open the sheet through its ref, press a button and then compare visibility,
 * toasts, opened screens and follow-up calls. Timing is the main subject: the follow-up may run
 * only after the sheet has slid out, and with the verdict as it is by then. `Parent` makes this
 * visible by passing its current verdict to `onProceed`.
 */
import { act, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';

import { ScreenModal } from '@/components/layout/ScreenModal';
import { ApiError } from '@/models/ApiError';
import { verifyLocaleFn, type VerifyLocaleResult } from '@/services/duskleaf/locale/verifyLocaleFn';
import { joinGroupService } from '@/services/forum/groupServices';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { UpdateLocale } from '@/state/MyProfile/UpdateLocale';
import {
  deferred,
  dispatch,
  getState,
  openedScreens,
  press,
  renderScreen,
  toasts,
  wait,
  waitForSheet,
} from '@/testing';

import {
  type CommunityAuthorizeRef,
  CommunityAuthorizeSheet,
  type CommunityAuthorizeSheetProps,
  type Verdict,
} from './CommunityAuthorizeSheet';

jest.mock('@/services/duskleaf/locale/verifyLocaleFn');
jest.mock('@/services/forum/groupServices');

/**
 * The current district, not yet verified, so the UNVERIFY_LOCALE checker refuses it.
 */
const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true, isVerified: false };
const verified = { ...home, isVerified: true };
const ok: VerifyLocaleResult = { status: 'ok', data: { locale: verified } };
/**
 * Builds the result for a request that reached the API layer and failed there. The status decides
 * what follows: only 400 leads to an explanation screen in the cases below.
 */
const refusal = (status: number, message: string): VerifyLocaleResult => ({
  status: 'fail',
  reason: 'relate_from_api',
  apiError: new ApiError(status, message),
});

/**
 * Long enough for a closing sheet to finish. Where the sheet should stay open, the same wait
 * proves that it did not close late.
 */
const UNTIL_CLOSED = { waitMs: 1200 };
const sheet = createRef<CommunityAuthorizeRef>();
const onProceed = jest.fn();
/**
 * Includes hidden elements, so that a header that is merely hidden from accessibility still counts
 * as shown.
 */
const isShown = () => screen.queryByRole('header', { includeHiddenElements: true }) !== null;

/** Stores the verdict like a real screen, and reports which one the success callback sees. */
function Parent(props: Partial<CommunityAuthorizeSheetProps>) {
  const [verdict, setVerdict] = useState<Verdict>();
  const proceed = () => onProceed(verdict);
  return (
    <CommunityAuthorizeSheet
      callback={setVerdict}
      checkers={['UNVERIFY_LOCALE']}
      onJoinAGroupSuccess={proceed}
      onVerifySuccess={proceed}
      ref={sheet}
      {...props}
    />
  );
}

const show = async (props?: Partial<CommunityAuthorizeSheetProps>) => await renderScreen(<Parent {...props} />);

async function open() {
  act(() => sheet.current?.open());
  await waitForSheet();
}

/**
 * Keeps the verification pending until the test calls the returned function, which leaves time to
 * press again or close the sheet.
 */
function deferVerification() {
  const call = deferred<VerifyLocaleResult>();
  jest.mocked(verifyLocaleFn).mockReturnValue(call.promise);
  return call.resolve;
}

beforeEach(() => {
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  dispatch(ProfileStatusSuccessAction({ locales: [home] }));
});

test('reports each verdict once, and renders nothing until opened or when valid', async () => {
  const callback = jest.fn();
  await show({ callback });
  expect(screen.UNSAFE_queryByType(ScreenModal)).toBeNull();

  // Changing the radius leaves the verdict as it was, so the callback must not run again. Only the
  // next update turns it into VALID.
  dispatch(UpdateLocale({ ...home, radius: 3 }));
  dispatch(UpdateLocale(verified));
  act(() => sheet.current?.open());
  expect(callback.mock.calls).toEqual([['UNVERIFY_LOCALE'], ['VALID']]);
  expect(screen.UNSAFE_queryByType(ScreenModal)).toBeNull();
});

test('verifies once, then resumes the action with the new verdict after the sheet closes', async () => {
  const respond = deferVerification();
  await show();
  await open();
  await press('Xác thực ngay', UNTIL_CLOSED);
  // The first request is still pending, so this press must not start a second one. The last
  // assertion of the test counts the calls.
  await press('Xác thực ngay', UNTIL_CLOSED);
  await respond(ok);
  // The answer has arrived, but the toast and the follow-up wait for the sheet to close.
  expect([isShown(), onProceed.mock.calls, toasts()]).toEqual([true, [], []]);

  await wait(1200);
  // `VALID` proves that the latest callback ran. The one captured at press time would have
  // reported UNVERIFY_LOCALE.
  expect([isShown(), onProceed.mock.calls, toasts()]).toEqual([false, [['VALID']], ['Xác thực thành công!']]);
  expect(jest.mocked(verifyLocaleFn).mock.calls).toEqual([[12]]);
});

// Columns: case name, service result, expected toasts, and expected screens with their parameters.
test.each<[string, VerifyLocaleResult, string[], unknown[][]]>([
  [
    'blocked access',
    { status: 'fail', reason: 'blocked_permission' },
    ['Bạn đã chặn quyền truy cập định vị của ứng dụng. Vui lòng cho quyền truy cập.'],
    [['VerifyLocationScreen']],
  ],
  ['elsewhere', refusal(400, 'Bạn ở Quận 1'), ['Bạn ở Quận 1'], [['VerifyLocationScreen', { noBelongLocale: home }]]],
  ['no position', { status: 'fail', reason: 'unavailable_location' }, ['Lấy vị trí thất bại. Vui lòng thử lại.'], []],
  ['no network', refusal(601, 'Lỗi internet'), ['Lỗi internet'], []],
  ['a server error without a message', refusal(500, ''), ['Xảy ra lỗi. Vui lòng thử lại'], []],
  ['no reason', { status: 'fail' }, [], []],
])('%s: the sheet stays open unless an explanation screen opens', async (_, result, expectedToast, opened) => {
  jest.mocked(verifyLocaleFn).mockResolvedValue(result);
  await show();
  await open();
  await press('Xác thực ngay', UNTIL_CLOSED);
  expect(toasts()).toEqual(expectedToast);
  expect(openedScreens()).toEqual(opened);
  // Opening an explanation screen closes the sheet. Otherwise it stays, so the user can try again.
  expect(isShown()).toBe(!opened.length);
  // The button must leave its loading state after a failure, or a retry would be impossible.
  expect(screen.queryByRole('button', { busy: true })).toBeNull();
  expect(onProceed).not.toHaveBeenCalled();
});

test.each([
  [ok, 'Xác thực thành công!', verified],
  [refusal(400, 'Bạn ở Quận 1'), 'Bạn ở Quận 1', home],
])(
  'closing the sheet during verification shows the result but does not navigate',
  async (result, expectedToast, stored) => {
    const respond = deferVerification();
    await show();
    await open();
    await press('Xác thực ngay', UNTIL_CLOSED);
    await press('Để sau', UNTIL_CLOSED);
    await respond(result);
    await wait(1200);
    // Dismissing the sheet does not cancel the request: a success is still stored in the profile,
    // and the toast appears either way.
    expect([toasts(), getState().MyProfile.locales]).toEqual([[expectedToast], [stored]]);
    expect(onProceed).not.toHaveBeenCalled();
    expect(openedScreens()).toEqual([]);
  },
);

test('reopens after closing, and closes when the district is verified elsewhere', async () => {
  await show();
  await open();
  await press('Đóng', UNTIL_CLOSED);
  expect(isShown()).toBe(false);
  // A second `open` must work although the verdict has not changed since the first.
  await open();
  expect(isShown()).toBe(true);

  dispatch(UpdateLocale(verified));
  await wait(1200);
  // The district became valid without the sheet's button, so the sheet closes but the action is
  // not resumed.
  expect([isShown(), onProceed.mock.calls]).toEqual([false, []]);
});

test('joins the group at the second try', async () => {
  jest
    .mocked(joinGroupService)
    .mockRejectedValueOnce(new ApiError(601, 'Lỗi internet'))
    .mockResolvedValueOnce({ responseCode: 200 });
  await show({ checkers: ['NOT_IS_MEMBER'], groupToJoin: 3 });
  await open();
  await press('Tham gia', UNTIL_CLOSED);
  expect([isShown(), toasts(), onProceed.mock.calls]).toEqual([true, ['Lỗi internet'], []]);

  await press('Tham gia', UNTIL_CLOSED);
  // Counts calls only, because `Parent` never updates `isMemberOfGroup` and its verdict therefore
  // does not turn valid.
  expect([isShown(), onProceed.mock.calls.length]).toEqual([false, 1]);
  expect(joinGroupService).toHaveBeenLastCalledWith({ groupId: 3 });
});
