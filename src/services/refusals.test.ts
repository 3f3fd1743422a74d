/*
 * Checks that a refusal from the backend makes these services reject instead of resolving with the
 * refusal as if it were a result. Each row holds a name for the test title and a function that
 * starts the call, so nothing is sent until the fake backend has its answer.
 */
import { backend } from '@/testing/backend';

import { getAppConfigService } from './appConfig/appConfigServices';
import { joinGroupService } from './forum/groupServices';
import {
  getUserStatusService,
  putPublishPhoneNumberService,
  submitDeleteAccountService,
  updateUserProfileService,
  verifyPhoneNumberService,
} from './profile/profileServices';
import { checkValidUsernameService, requestOTPToChangePasswordService } from './signIn/accountServices';
import { changePasswordService } from './signIn/signInServices';

// Their callers treat any resolved response as a success.
test.each([
  ['joining a group', () => joinGroupService({ groupId: 1 })],
  ['the name check', () => checkValidUsernameService({ fullname: 'lan' })],
  ['a reset code request', () => requestOTPToChangePasswordService('+84912345678')],
  ['a pending verification', () => verifyPhoneNumberService({ phoneNumber: '+84912345678' })],
  ['a profile update', () => updateUserProfileService({ fullname: 'Lan' })],
  ['the choice to publish the phone number', () => putPublishPhoneNumberService(true)],
  ['a password change', () => changePasswordService({ oldPassword: '1', newPassword: '2', confirmPassword: '2' })],
  ['an account deletion', () => submitDeleteAccountService({ reason: { question: '?', reason: '!' } })],
  ['the saved districts and categories', () => getUserStatusService()],
  ['the app config', () => getAppConfigService()],
])('a refusal of %s rejects with its text', async (_, call) => {
  // The answer applies to any request, so the rows need no URLs. The profile update includes a
  // `fullname`, so it is the update itself that is refused, not a profile load before it.
  backend.onAny({ responseCode: 403, responseText: 'Hệ thống đang bận' });
  // The error must carry both the backend's code and its text.
  await expect(call()).rejects.toMatchObject({ code: 403, message: 'Hệ thống đang bận' });
});
