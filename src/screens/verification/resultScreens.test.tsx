/*
 * Tests the screens that follow an identity check or a request for a verification mail, against a
 * fake backend and a fake navigation stack. The below option sets the routes under the tested
 * screen, which itself appears in the stack as Screen. Each test acts as the user would, then
 * compares the visible text, the remaining routes or the calls that reached the backend.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { getInfoRejectVerifyIDApi, verifyEmailApi } from '@/services/profile/profileApis';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import {
  backend,
  dispatch,
  openedScreens,
  press,
  pressBackButton,
  renderScreen,
  routeNames,
  startWatchers,
  typeText,
  wait,
} from '@/testing';

import { ConfirmEmail } from './ConfirmEmail/ConfirmEmail';
import { RejectVerifyID } from './RejectVerifyID/RejectVerifyID';
import { SendEmailAgain } from './SendEmailAgain/SendEmailAgain';
import { VerifyIdSuccess } from './VerifyIdSuccess/VerifyIdSuccess';
import { WaitingVerifyID } from './WaitingVerifyID/WaitingVerifyID';

// The watchers must run before a screen is rendered, or its dispatched requests would get no
// answer.
beforeEach(() => startWatchers());

/**
 * Puts a profile straight into the store without a backend call; the cast lets a test name only
 * the fields that matter to it.
 */
const setProfile = (profile: Partial<UserProfile>) =>
  dispatch(ProfileSuccessAction({ id: 7, accountType: 'EMAIL', ...profile } as UserProfile));

test('the waiting screen leads back to the profile, also by the back button', async () => {
  await renderScreen(<WaitingVerifyID />, { below: ['MainTabbar', 'VerifyID', 'TakeImageToVerify'] });
  // True tells the system that the press was handled, so it does not go back by itself as well.
  expect(await pressBackButton()).toBe(true);
  expect(routeNames()).toEqual(['MainTabbar']);
  // The profile tab is opened with a delay, after the stack has already been cleared.
  await wait(600);
  expect(openedScreens()).toEqual([['MainTabbar', { screen: 'ProfileTab' }]]);
});

test.each([
  ['approval', <VerifyIdSuccess key="approval" />],
  ['rejection', <RejectVerifyID key="rejection" />],
])('an %s closes the check that it ends', async (_name, result) => {
  // The check's screens lie between unrelated ones, which shows that the stack is filtered by name
  // and not just cut off at some depth. NotificationList and Chat must survive in their order.
  const below = ['MainTabbar', 'NotificationList', 'VerifyID', 'TakeImageToVerify', 'WaitingVerifyID', 'Chat'] as const;
  await renderScreen(result, { below: [...below] });
  await wait(300);
  expect(routeNames()).toEqual(['MainTabbar', 'NotificationList', 'Chat', 'Screen']);
});

// WaitingVerifyID is absent from the stack, so the preparing screens belong to a new check and
// must not be removed.
test('a late result leaves the photos of the next check alone', async () => {
  await renderScreen(<RejectVerifyID />, { below: ['MainTabbar', 'VerifyID', 'TakeImageToVerify'] });
  await wait(300);
  expect(routeNames()).toEqual(['MainTabbar', 'VerifyID', 'TakeImageToVerify', 'Screen']);
});

test('a rejection shows its reason, and can be answered once the profile knows of it', async () => {
  // The rejection can arrive while the stored profile still says PROCESSING. The button stays
  // disabled until the store says REJECTED.
  setProfile({ verifyId: 'PROCESSING' });
  await renderScreen(<RejectVerifyID />);
  await backend.lastCall(getInfoRejectVerifyIDApi).reply({ data: { content: 'Ảnh bị mờ' } });
  expect(screen.getByText('Ảnh bị mờ. Bạn có muốn xác minh lại?')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Xác minh lại' })).toBeDisabled();

  setProfile({ verifyId: 'REJECTED' });
  await press('Xác minh lại');
  // The new check replaces the rejection, so going back doesn't return to it.
  expect(openedScreens('replace')).toEqual([['VerifyID', { verifyAction: 'VERIFY_REQUEST' }]]);
});

test('a reason that does not load is reported, and the screen stays usable', async () => {
  backend.on(getInfoRejectVerifyIDApi, { responseCode: 500, responseText: 'Máy chủ bận' });
  await renderScreen(<RejectVerifyID />);
  expect(screen.getByText('Máy chủ bận')).toBeOnTheScreen();
  // Closes the error popup. No profile status was set here, and the button is enabled despite the
  // missing reason.
  await press('Đóng');
  expect(screen.getByRole('button', { name: 'Xác minh lại' })).toBeEnabled();
});

test('only a valid address is sent, and a refusal keeps it', async () => {
  // An empty address makes the form start blank, so the first press must report a required field
  // rather than a wrong one.
  setProfile({ email: '' });
  await renderScreen(<ConfirmEmail />, { screens: { SendEmailAgain: <SendEmailAgain /> } });
  const field = () => screen.getByPlaceholderText('Nhập email để xác thực');
  await press('Tiếp theo');
  expect(screen.getByText('Thông tin này là bắt buộc')).toBeOnTheScreen();
  typeText(field(), 'abc');
  await press('Tiếp theo');
  expect(screen.getByText('Bạn đang nhập sai email')).toBeOnTheScreen();
  // Neither the blank nor the malformed address reached the backend.
  expect(backend.calls(verifyEmailApi)).toEqual([]);

  typeText(field(), 'lan@morvani.test');
  await press('Tiếp theo');
  await backend.lastCall(verifyEmailApi).reply(new ApiError(400, 'Email đã được sử dụng'));
  expect(screen.getByText('Email đã được sử dụng')).toBeOnTheScreen();
  await press('Đóng');
  // The refused address is still in the field, so the next press can send it again without typing.
  expect(field()).toHaveDisplayValue('lan@morvani.test');
  await press('Tiếp theo');
  await backend.lastCall(verifyEmailApi).reply();

  await press('Gửi lại');
  // Three equal bodies: the refused attempt, the accepted one, and the one sent again from
  // SendEmailAgain, which must have received the address from the first screen.
  expect(backend.calls(verifyEmailApi).map(({ body }) => body)).toEqual(Array(3).fill({ email: 'lan@morvani.test' }));
  await backend.lastCall(verifyEmailApi).reply();
  await press('Xong');
  expect(routeNames()).toEqual(['MainTabbar']);
});
