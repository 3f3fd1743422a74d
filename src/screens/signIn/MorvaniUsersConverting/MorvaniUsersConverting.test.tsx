/*
 * Opens the conversion screen with a profile placed in the store, then checks where each account
 * type leads and how the back button behaves.
 */
import { screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

import type { AccountType } from '@/models/UserProfile';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { dispatch, getState, openedScreens, press, pressBackButton, renderScreen, toasts, wait } from '@/testing';

import { MorvaniUsersConverting } from './MorvaniUsersConverting';

const avatar = 'http://backend.test/pictures/md/lan.jpg';

async function open(accountType: AccountType) {
  dispatch(ProfileSuccessAction({ ...initState.userProfile, id: 7, fullname: 'Lan', avatar, accountType }));
  await renderScreen(<MorvaniUsersConverting />);
}

// The last row stands for a type the app doesn't know: it has no badge but can still be converted
// through the social flow.
test.each([
  ['PHONE', 'PhoneConvertingFlow', { context: 'phone_convert', defaultAvatar: avatar }, 'Tài khoản số điện thoại'],
  ['ZALO', 'SocialConvertingFlow', {}, 'Tài khoản Zalo'],
  ['SOMETHING_NEW' as AccountType, 'SocialConvertingFlow', {}, undefined],
] as const)('an account of type %s is converted by %s', async (accountType, flow, signUp, badge) => {
  await open(accountType);
  // The pattern leaves out the card's heading, which begins with the same words. Without a badge
  // the query gives null, and the result is undefined.
  expect(screen.queryByLabelText(/^Tài khoản (số|Zalo)/)?.props.accessibilityLabel).toBe(badge);

  await press('Chuyển đổi tài khoản', { waitMs: 50 });
  expect(openedScreens()).toEqual([[flow]]);
  // An empty object matches any state, so only the phone row checks values here.
  expect(getState().SignUp).toMatchObject(signUp);
});

test('the app exits only on a quick second press of the back button', async () => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  await open('ZALO');

  await pressBackButton();
  // The second press comes 2500 ms after the first and counts as a new first one, with its own
  // message. The third follows after 1500 ms and exits, without a third message.
  await wait(2500);
  await pressBackButton();
  expect(toasts()).toEqual(Array(2).fill('Nhấn thêm lần nữa để thoát ứng dụng'));
  expect(exit).not.toHaveBeenCalled();

  await wait(1500);
  await pressBackButton();
  expect(exit).toHaveBeenCalledTimes(1);
  expect(toasts()).toHaveLength(2);
});
