/*
 * Tests the profile page through the store: each test puts a profile in place, renders the page
 * and then checks the dispatched actions, the opened screens or the visible text. The focus test
 * steps through the debounce to the millisecond.
 */
import { screen } from '@testing-library/react-native';

import type { UserProfile } from '@/models/UserProfile';
import {
  ProfileSuccessAction,
  ProfileUploadImageAvaAction,
  ProfileUploadImageFailureAction,
} from '@/state/MyProfile/actions';
import { coverScreen, dispatch, dispatchedTypes, goBack, openedScreens, press, renderScreen, wait } from '@/testing';

import { Profile } from './Profile';

/**
 * The profile is stored before the render, so the page finds an id when it mounts. Fields passed
 * by a test override the defaults.
 */
async function open(profile: Partial<UserProfile>) {
  dispatch(ProfileSuccessAction({ id: 7, fullname: 'Thu Hà', accountType: 'EMAIL', ...profile } as UserProfile));
  await renderScreen(<Profile />);
}

test('refreshes the profile on focus, debounced', async () => {
  await open({});
  // Leaving after 200 ms, before the 300 ms are over, must drop the first request. Returning
  // starts a full new wait: nothing at 299 ms, one request at 300 ms.
  await wait(200);
  await coverScreen();
  await goBack();
  await wait(299);
  expect(dispatchedTypes()).toEqual([]);
  await wait(1);
  expect(dispatchedTypes()).toEqual(['@@profile/PROFILE_REQUEST']);

  await coverScreen();
  await wait(1000);
  await goBack();
  await wait(300);
  expect(dispatchedTypes()).toHaveLength(2);
});

test('offers sign-in to guests only', async () => {
  await open({ accountType: 'GUEST' });
  expect(screen.getByRole('button', { name: 'Đăng ký/Đăng nhập' })).toBeOnTheScreen();
  dispatch(ProfileSuccessAction({ id: 8, accountType: 'EMAIL' } as UserProfile));
  expect(screen.queryByText('Đăng ký/Đăng nhập')).toBeNull();
});

test.each<[string, Partial<UserProfile>, unknown[]]>([
  ['Thư điện tử', {}, ['ConfirmEmail']],
  ['Giấy tờ tuỳ thân', {}, ['VerifyID', { verifyAction: 'VERIFY_REQUEST' }]],
  ['Đang xác minh giấy tờ', { verifyId: 'PROCESSING' }, ['WaitingVerifyID', { comeFrom: 'MyProfile' }]],
  ['Giấy tờ tuỳ thân', { verifyId: 'REJECTED' }, ['RejectVerifyID']],
  ['Quan tâm', { fullname: 'Hà' }, ['Followers', { fullname: 'Hà', screen: 'FollowerTab' }]],
  ['Đang quan tâm', { fullname: 'Hà' }, ['Followers', { fullname: 'Hà', screen: 'FollowingTab' }]],
  ['Xem trang công khai', {}, ['PublicProfile', { userId: 7 }]],
  ['Cài đặt tài khoản', {}, ['AccountSettings']],
])('"%s" with %j opens %j, but only once a profile is loaded', async (name, profile, route) => {
  await open(profile);
  // A counter's name starts with its number, as in "3 Quan tâm", so the pattern allows a digit and
  // a space before the text. It doesn't match "Đang quan tâm". The control is looked up again for
  // each press because the profile changes in between.
  const control = () => screen.getByRole('button', { name: new RegExp(`(^|\\d )${name}$`) });
  await press(control());
  expect(openedScreens()).toEqual([route]);

  await goBack();
  // An id of 0 stands for a profile that isn't loaded. Account settings open even then, giving a
  // second screen, while the other controls stay at one.
  dispatch(ProfileSuccessAction({ id: 0, ...profile } as UserProfile));
  await press(control());
  expect(openedScreens()).toHaveLength(name === 'Cài đặt tài khoản' ? 2 : 1);
});

test('verified items take no presses', async () => {
  await open({ verifyId: 'VERIFIED', verifyEmail: true });
  expect(screen.getByRole('button', { name: 'Giấy tờ tuỳ thân, đã xác minh' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Thư điện tử, đã xác minh' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Facebook' })).toBeEnabled();
});

test('each failed avatar upload shows its message', async () => {
  await open({});
  // The second round shows that closing the popup doesn't silence a later failure. The new upload
  // moves the status away from FAILURE, so the next failure is a change again.
  for (const message of ['Ảnh quá lớn', 'Lỗi internet, vui lòng kiểm tra kết nối.']) {
    dispatch(ProfileUploadImageAvaAction('/photo.jpg'));
    expect(screen.getByLabelText('Đang tải ảnh lên')).toBeOnTheScreen();
    dispatch(ProfileUploadImageFailureAction(new Error(message)));
    expect(screen.getByText(message)).toBeOnTheScreen();
    await press('Đóng');
    expect(screen.queryByText(message)).toBeNull();
  }
});
