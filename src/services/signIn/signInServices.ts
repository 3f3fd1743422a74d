import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { checked } from '@/services/checked';
import { service } from '@/services/service';

import { renewGuestSession } from './renewGuestSession';
import * as apis from './signInApis';

export const updateFcmTokenService = checked(service(apis.updateFcmTokenApi));
export const loginSocialService = checked(async (request: SocialLoginRequest, guestId?: number) => {
  await renewGuestSession(guestId);
  return service(apis.loginSocialApi(request.loginSocialType))({ ...request, platform: request.deviceType });
});
export const signOut = checked(service(apis.signOutApi));
export const changePasswordService = checked(service(apis.changePasswordApi));
export const login = service(apis.loginApi);
export const loginByPhoneNumerService = service(apis.loginByPhoneNumerApi);
/** @unused The screens reset a password through the account services. */
export const legacyRequestOtpForgotPasswordService = service(apis.legacyRequestOtpForgotPasswordApi);
/** @unused The second step of the same. */
export const verifyOtpForgotPasswordService = service(apis.verifyOtpForgotPasswordApi);
