/*
 * Turns the account endpoints into services and adds what several of them share: a guest's renewed
 * session, the platform, or a request built from a bare string. Services without `checked` resolve
 * on any HTTP success, so their callers must look at `responseCode` or the data themselves. A
 * password reset requests an OTP, exchanges it for `tokenResetPassword` and sends that with the
 * new password.
 */
import { Platform } from 'react-native';

import { checked } from '@/services/checked';
import { type Service, service } from '@/services/service';

import * as apis from './accountApis';
import { renewGuestSession } from './renewGuestSession';

/**
 * Wraps a service whose argument may name a guest account. Without a `guestId`, the renewal does
 * nothing and the request goes out at once.
 */
const withGuestSession =
  <Argument extends { guestId?: number }, Response>(send: Service<Argument, Response>): Service<Argument, Response> =>
  async argument => {
    // Must finish before `send`, which hands over the guest's data. If it throws, the sign-in or
    // registration isn't sent.
    await renewGuestSession(argument.guestId);
    return send(argument);
  };

/**
 * The platform is set last, so it replaces one in `body`: on Android, `{}` becomes `{ platform:
 * 'android' }`.
 */
const withPlatform = (body: object) => ({ ...body, platform: Platform.OS });

/** Sends a sign-up OTP. Rejects with code 508 if the account already exists. */
export const requestOtpForRegisterService = checked(service(apis.requestOtpForRegisterApi));
/** A wrong OTP also resolves, but without a true `result`. */
export const verifyOtpForRegisterService = service(apis.verifyOtpForRegisterApi);
/**
 * The guest's session is renewed outside `checked`, so a failed renewal rejects without passing
 * through it.
 */
export const enterRegistrationPasswordService = withGuestSession(checked(service(apis.enterRegistrationPasswordApi)));
export const checkValidUsernameService = checked(service(apis.checkValidUsernameApi));
export const convertMorvaniPhoneToDuskleafService = checked(service(apis.convertMorvaniPhoneToDuskleafApi));
export const convertSocialToDuskleafService = checked(service(apis.convertSocialToDuskleafApi));
export const tolvoSignInService = withGuestSession(checked(service(apis.tolvoSignInApi)));
export const requestOtpForgotPasswordService = checked(service(apis.requestOtpForgotPasswordApi));
/**
 * Resolves even if the body holds an error code, so check that `tokenResetPassword` is there
 * before going on.
 */
export const verifyOtpForForgotPasswordService = service(apis.verifyOtpForForgotPasswordApi);
export const forgotPasswordCreateNewPasswordService = checked(service(apis.forgotPasswordCreateNewPasswordApi));
export const requestOTPToChangePasswordService = checked(
  service(apis.requestOTPToChangePasswordApi, (phoneNumber: string) => ({
    phoneNumber,
  })),
);
/** Gets this installation's guest account, which needs no sign-in. */
export const getGuestAccountService = checked(service(apis.getGuestAccountApi, (deviceId: string) => ({ deviceId })));

/**
 * From here on no service uses `checked`.
 */
export const checkExistPhoneAccountService = service(apis.checkExistPhoneAccountApi);
export const checkHasSocialAccountService = service(apis.checkHasSocialAccountApi);
export const register = service(apis.registerApi, withPlatform);
export const registerByPhoneNumerService = service(apis.registerByPhoneNumerApi, withPlatform);
export const registerWithPin = service(apis.registerWithPinApi, withPlatform);
/**
 * Uses the same endpoint as `requestOtpForRegisterService`, but takes only a phone number and
 * leaves the response code to the caller.
 */
export const requestOtpRegisterService = service(apis.requestOtpForRegisterApi, (phoneNumber: string) => ({
  phoneNumber,
}));
export const requestOTPForVerifyingPhoneService = service(
  apis.requestOTPForVerifyingPhoneApi,
  (phoneNumber: string) => ({ phoneNumber }),
);
/**
 * Takes two plain arguments, so it has no `token` parameter like the services around it.
 */
export const verifyOtpService = (phoneNumber: string, otp: string) => service(apis.verifyOtpApi)({ phoneNumber, otp });
export const verifyEmail = service(apis.verifyEmailApi);
export const verifyOpt = service(apis.verifyOptApi);
