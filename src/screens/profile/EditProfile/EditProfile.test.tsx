/*
 * Runs the profile screen against a fake backend and a real store with its watchers, and checks
 * what is sent, what is shown and what stays in the form. Most tests type into a field, press
 * "Xong" and then answer the recorded update call by hand, which lets them change the store, the
 * form or the navigation while a save is under way.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { getUserProfileApi, updateUserProfileApi } from '@/services/profile/profileApis';
import { ProfileUpdateSuccessAction } from '@/state/MyProfile/actions';
import {
  backend,
  dispatch,
  getState,
  goBack,
  navigate,
  press,
  renderScreen,
  startWatchers,
  toasts,
  typeText,
  wait,
} from '@/testing';

import { EditProfile } from './EditProfile';

/**
 * There is no `dob` here, so a test that wants to save must pass one or type one: the screen
 * refuses an empty birthday even if only another field was changed.
 */
const profile = {
  id: 7,
  accountType: 'PHONE',
  fullname: 'Hà',
  phoneNumber: '0901',
  registerPhoneNumber: '0900',
  rating: 4.5,
} as UserProfile;
/**
 * The wait after a save before the freshly fetched profile can be expected on the screen.
 */
const PROFILE_DEBOUNCE_MS = 800;
/**
 * Reads the update calls anew each time, in the order they were sent, so `calls()[1]` is the
 * second save.
 */
const calls = () => backend.calls(updateUserProfileApi);

/**
 * The watchers start before the screen is rendered, so that no action it dispatches is missed.
 */
async function open(fields: Partial<UserProfile> = {}, loginType: 'guest' | 'username/password' = 'username/password') {
  startWatchers();
  await renderScreen(<EditProfile />, {
    state: { MyProfile: { userProfile: { ...profile, ...fields } }, AuthPersistent: { loginType } },
  });
}

test('saves only what has changed and is valid, and keeps what was typed after a failure', async () => {
  await open();
  // Nothing has been edited yet, so the button has no handler and this press does nothing.
  await press('Xong');
  // Now both the name and the birthday are empty; the birthday is checked first, so its message is
  // the one shown.
  typeText('Tên hiển thị', '');
  await press('Xong');
  expect(screen.getByText('Ngày sinh không được để trống.')).toBeOnTheScreen();
  await press('Đóng');
  // The mask turns the digits into 05/09/1995, which is later sent as 1995-09-05.
  typeText('Ngày sinh', '05091995');
  await press('Xong');
  expect(screen.getByText('Vui lòng nhập vào tên của bạn.')).toBeOnTheScreen();
  await press('Đóng');
  expect(calls()).toEqual([]);

  typeText('Tên hiển thị', 'Thu Hà');
  await press('Xong');
  await calls()[0]!.reply(new ApiError(400, 'Tên này không được phép'));
  expect(screen.getByText('Tên này không được phép')).toBeOnTheScreen();
  await press('Đóng');
  // The store keeps the old name after the failure; the typed one lives only in the form.
  expect(getState().MyProfile.userProfile.fullname).toBe('Hà');

  // Pressing again without typing proves that the failed edits are still there to be sent.
  await press('Xong');
  expect(calls()[1]!.body).toEqual({ fullname: 'Thu Hà', dob: '1995-09-05' });
  // An avatar that has been stored meanwhile is not the answer.
  await dispatch(ProfileUpdateSuccessAction({ avatar: 'new.jpg' }));
  expect(toasts()).toEqual([]);
  await calls()[1]!.reply();
  expect(toasts()).toEqual(['Cập nhật thông tin thành công.']);
  // The successful save has emptied the edits, so this press sends nothing and the count stays at
  // two.
  await press('Xong');
  expect(calls()).toHaveLength(2);

  await goBack();
  expect(getState().MyProfile).toMatchObject({ userProfile: { fullname: 'Thu Hà' }, editInfoStatus: undefined });
});

test('leaves alone what another phone has changed, also the name that goes with every change', async () => {
  await open({ dob: '1995-09-05', permanentAddress: 'Số 1' });
  // The server already has another name and address than the store. The save must carry the
  // server's name, not the stale "Hà", as the user didn't touch that field.
  backend.on(getUserProfileApi, { data: { ...profile, fullname: 'Thu Hà', permanentAddress: 'Số 9' } });
  typeText('Mã số thuế cá nhân', '0312');
  await press('Xong');
  expect(calls()[0]!.body).toEqual({ fullname: 'Thu Hà', personalTaxCode: '0312' });

  await calls()[0]!.reply();
  // The untouched address follows the store once the profile has been fetched again.
  await wait(PROFILE_DEBOUNCE_MS);
  expect(screen.getByLabelText('Địa chỉ thường trú')).toHaveDisplayValue('Số 9');
});

test('a save that ends after its user has left is told once, and a failed one is there when he comes back', async () => {
  startWatchers();
  const state = { MyProfile: { userProfile: { ...profile, dob: '1995-09-05' } } };
  await renderScreen(<EditProfile />, { name: 'EditProfile', below: ['MainTabbar'], state });
  typeText('Tên hiển thị', 'Thu Hà');
  await press('Xong');
  await goBack();
  await calls()[0]!.reply(new ApiError(601, 'Mất mạng'));
  // With the screen gone the failure is a toast that starts with the name of the request, not a
  // popup.
  expect(toasts()).toEqual(['Cập nhật thông tin: Mất mạng']);

  await navigate('EditProfile');
  expect(screen.getByLabelText('Tên hiển thị')).toHaveDisplayValue('Thu Hà');
  await press('Xong');
  await goBack();
  await calls()[1]!.reply();
  // `slice(1)` skips the toast of the first failure. This text has no full stop, unlike the one
  // the open screen shows, which proves that only one of the two was told.
  expect(toasts().slice(1)).toEqual(['Cập nhật thông tin thành công']);
});

test('a change that failed never covers what another phone has saved since', async () => {
  startWatchers();
  const state = { MyProfile: { userProfile: { ...profile, dob: '1995-09-05' } } };
  await renderScreen(<EditProfile />, { name: 'EditProfile', below: ['MainTabbar'], state });
  const saveAndLeave = async () => {
    typeText('Tên hiển thị', 'Thu Hà');
    await press('Xong');
    await goBack();
    await calls().at(-1)!.reply(new ApiError(601, 'Mất mạng'));
  };
  await saveAndLeave();
  // Another field changed in the store, so the failed name is still offered.
  dispatch(ProfileUpdateSuccessAction({ permanentAddress: 'Số 9' }));
  await navigate('EditProfile');
  expect(screen.getByLabelText('Tên hiển thị')).toHaveDisplayValue('Thu Hà');

  await saveAndLeave();
  // This time the failed field itself has a newer stored value, which wins over the old attempt.
  dispatch(ProfileUpdateSuccessAction({ fullname: 'Ngọc Hà' }));
  await navigate('EditProfile');
  expect(screen.getByLabelText('Tên hiển thị')).toHaveDisplayValue('Ngọc Hà');
});

test('a change made during a save can still be saved', async () => {
  await open({ dob: '1995-09-05' });
  backend.on(getUserProfileApi, { data: profile });
  typeText('Địa chỉ thường trú', 'Số 1');
  await press('Xong');
  // Typed after "Số 1" was sent and before its answer, so the success must not clear it.
  typeText('Địa chỉ thường trú', 'Số 12');
  await calls()[0]!.reply();
  await press('Xong');
  expect(calls()[1]!.body).toEqual({ permanentAddress: 'Số 12', fullname: 'Hà' });
});

// The account row depends on `accountType` and the password link on `loginType`, so the guest
// needs both set.
test('a guest has no account to show and no password to change', async () => {
  await open({ accountType: 'GUEST' }, 'guest');
  expect(screen.queryByText('Tài khoản')).toBeNull();
  expect(screen.queryByText('Đổi mật khẩu')).toBeNull();
});
