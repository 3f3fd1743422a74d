/*
 * Drives the phone-number card against a fake backend and reads the outcome from the profile
 * state. A request stays pending until the test replies to it, which lets the tests look at the
 * switch before and after the answer. Numbers are entered through the mocked `Alert.prompt`, or
 * through the dialog when the platform is Android.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Alert, type AlertButton, Platform } from 'react-native';
import { useSelector } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { getUserProfileApi, putPublishPhoneNumberApi, updateUserProfileApi } from '@/services/profile/profileApis';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { initState } from '@/state/MyProfile/reducer';
import { userProfileSelector } from '@/state/selectors';
import { alerts, backend, dispatch, getState, perform, press, renderScreen, typeText } from '@/testing';

import { PublishPhoneCard } from './PublishPhoneCard';

/**
 * These are functions so that the state and the switch are looked up again at each use, after
 * whatever the last reply has changed.
 */
const profile = () => getState().MyProfile.userProfile;
const control = () => screen.getByRole('switch');
const toggle = (flag: boolean) => perform(() => fireEvent(control(), 'valueChange', flag));

/**
 * The card takes the flag as a prop, so this wrapper reads it from the store; otherwise a
 * dispatched change would not reach the switch.
 */
function Card() {
  const { publishPhoneNumber } = useSelector(userProfileSelector.selector);
  return <PublishPhoneCard publishPhoneNumber={publishPhoneNumber} />;
}

/**
 * The stored name 'Hà' differs from the backend's 'Thu Hà', which makes visible which of the two
 * an update sends.
 */
async function open(fields: Partial<UserProfile>) {
  dispatch(ProfileSuccessAction({ id: 7, fullname: 'Hà', ...fields } as UserProfile));
  // Another phone has changed the name.
  backend.on(getUserProfileApi, { data: { ...initState.userProfile, fullname: 'Thu Hà' } });
  await renderScreen(<Card />);
}

/** Answers the system's prompt. */
const enter = (text: string) =>
  perform(() => (jest.mocked(Alert.prompt).mock.lastCall![2] as AlertButton[])[1]!.onPress!(text as never));

beforeEach(() => void jest.spyOn(Alert, 'prompt').mockImplementation());
// This also puts back the `Platform.OS` that the Android test replaces.
afterEach(() => jest.restoreAllMocks());

test('the switch shows what is being sent, and goes back after a failure', async () => {
  await open({ phoneNumber: '0901', publishPhoneNumber: false });
  await toggle(true);
  // The stored flag is still false here; the switch shows the value of the pending request.
  expect(control().props).toMatchObject({ value: true, disabled: true });
  await backend.lastCall(putPublishPhoneNumberApi).reply({ responseCode: 500 });
  expect(control().props).toMatchObject({ value: false, disabled: false });

  await toggle(true);
  await backend.lastCall(putPublishPhoneNumberApi).reply();
  expect(profile().publishPhoneNumber).toBe(true);
  // Two equal bodies: the attempt that failed and the one that succeeded.
  expect(backend.calls(putPublishPhoneNumberApi).map(({ body }) => body)).toEqual(
    Array(2).fill({ publishPhoneNumber: true }),
  );

  // Another phone of the user has switched it off.
  dispatch(ProfileSuccessAction({ ...profile(), publishPhoneNumber: false }));
  expect(control().props.value).toBe(false);
});

test('without a number the switch asks for one; an empty one cancels', async () => {
  await open({});
  await toggle(true);
  expect(control().props.value).toBe(false);
  // Two blanks trim to an empty text, so neither the number nor the flag is sent.
  await enter('  ');
  expect(backend.calls()).toEqual([]);

  await toggle(true);
  await enter('0902 ');
  await backend.lastCall(updateUserProfileApi).reply(new ApiError(500));
  // The message quotes the text as typed, hence the blank before the full stop, while the request
  // sends it trimmed.
  expect(alerts()).toEqual([['Cập nhật thất bại', 'Chưa cập nhật thành công số điện thoại 0902 . Vui lòng thử lại']]);
  expect(backend.calls(putPublishPhoneNumberApi)).toEqual([]);

  await toggle(true);
  await enter('0902 ');
  await backend.lastCall(updateUserProfileApi).reply();
  expect(backend.lastCall(updateUserProfileApi).body).toEqual({ phoneNumber: '0902', fullname: 'Thu Hà' });
  // No second press is needed: saving the first number sends the flag by itself.
  await backend.lastCall(putPublishPhoneNumberApi).reply();
  expect(profile()).toMatchObject({ phoneNumber: '0902', publishPhoneNumber: true });
});

test('a number that is saved after a sign-out stays out of the next profile', async () => {
  await open({});
  await toggle(true);
  await enter('0902');
  // The number's request is still pending at this point, so its success arrives when the profile
  // is already gone.
  dispatch(SignOutSuccessAction());
  await backend.lastCall(updateUserProfileApi).reply();
  expect(profile().phoneNumber).toBeUndefined();
});

test('a published flag can be switched off without a number', async () => {
  await open({ publishPhoneNumber: true });
  // Only switching on needs a number, so no prompt comes up here.
  await toggle(false);
  expect(backend.lastCall(putPublishPhoneNumberApi).body).toEqual({ publishPhoneNumber: false });
});

test('Android has a dialog, where an empty number removes the old one', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await open({ phoneNumber: '0901' });
  await press('Cập nhật số điện thoại');
  typeText('Nhập số điện thoại của bạn', '');
  await press('Đóng');
  expect(backend.calls()).toEqual([]);

  await press('Cập nhật số điện thoại');
  // The dialog starts from the stored number again, not from the text that was emptied before
  // closing.
  expect(screen.getByLabelText('Nhập số điện thoại của bạn').props.value).toBe('0901');
  typeText('Nhập số điện thoại của bạn', '');
  await press('Xong');
  // Unlike the switch's prompt, the edit lets an empty text through, and it is sent as null.
  expect(backend.lastCall(updateUserProfileApi).body).toEqual({ phoneNumber: null, fullname: 'Thu Hà' });
});
