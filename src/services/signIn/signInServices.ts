import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { checked } from '@/services/checked';
import { service, withoutRenewal } from '@/services/service';

import * as apis from './signInApis';

export const updateFcmTokenService = checked(service(apis.updateFcmTokenApi));
export const loginSocialService = checked((request: SocialLoginRequest) =>
  service(apis.loginSocialApi(request.loginSocialType))({ ...request, platform: request.deviceType }),
);
export const signOut = withoutRenewal(checked(service(apis.signOutApi)));
export const changePasswordService = checked(service(apis.changePasswordApi));
export const login = service(apis.loginApi);
export const loginByPhoneNumerService = service(apis.loginByPhoneNumerApi);
/** @unused The screens reset a password through the account services. */
export const legacyRequestOtpForgotPasswordService = service(apis.legacyRequestOtpForgotPasswordApi);
/** @unused The second step of the same. */
export const verifyOtpForgotPasswordService = service(apis.verifyOtpForgotPasswordApi);
