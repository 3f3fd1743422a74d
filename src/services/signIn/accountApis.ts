/*
 * Describes the requests and answers for signing up, signing in, resetting a password, converting
 * accounts and getting a guest account. Nothing is sent here: `accountServices` turns the
 * endpoints into services. Private paths go through `withSession`, which may renew the session and
 * repeat the request, while public ones are sent once. Resetting a password has a fixed order,
 * because its last request needs the token from the OTP check.
 */
import type { ProfileStatus } from '@/models/ProfileStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Session } from '@/models/Session';
import { get, post } from '@/services/endpoint';

/** A phone number as "+84…", or an e-mail address. */
export type Contact = { phoneNumber: string } | { email: string };

/** The backend's suggestions for a new account. */
interface AccountDefaults {
  defaultAvatar?: string;
  defaultFullname?: string;
}

/** A session, with the user's saved districts and favourite categories. */
export interface SignedIn extends Partial<Session> {
  status?: ProfileStatus;
}

/**
 * Everything in it is optional, so a caller must check for a field before using it.
 */
export type PasswordSignIn = SignedIn & AccountDefaults & { isPellinoAccount?: boolean };

export interface Credentials {
  password: string;
  /** The guest account whose data moves to this account. */
  guestId?: number;
}

export interface Conversion {
  avatar: string;
  fullname: string;
}

/**
 * A phone registration needs `phoneNumber`, `password`, `avatar` and `fullname`; `guestId`,
 * address and tax code may be missing. With an e-mail address, `email` takes the place of
 * `phoneNumber`.
 */
export type Registration = Contact & Credentials & Conversion & { permanentAddress?: string; personalTaxCode?: string };

/**
 * The answer can already suggest an avatar and a name, the two fields that a registration requires
 * later.
 */
export const requestOtpForRegisterApi = post<ResponseEnvelope<AccountDefaults>, Contact>(
  '/public/otp/sendOTPForRegister',
);
export const verifyOtpForRegisterApi = post<ResponseEnvelope<{ result?: boolean }>, Contact & { otp: string }>(
  '/public/otp/verifyOTP',
);
export const enterRegistrationPasswordApi = post<ResponseEnvelope<SignedIn>, Registration>('/public/register/pellino');
/**
 * As a GET, it sends the name in the query.
 */
export const checkValidUsernameApi = get<ResponseEnvelope, { fullname: string }>('/public/register/isAllowFullname');
/**
 * Takes only avatar and name, unlike the social conversion below, which also needs a password and
 * a phone number.
 */
export const convertMorvaniPhoneToDuskleafApi = post<ResponseEnvelope<SignedIn>, Conversion>(
  '/private/profile/convertPhoneAccountToPellino',
);
export const convertSocialToDuskleafApi = post<
  ResponseEnvelope<SignedIn>,
  Conversion & { password: string; phoneNumber: string }
>('/private/profile/convertSocialAccountToPellino');
export const tolvoSignInApi = post<ResponseEnvelope<PasswordSignIn>, Contact & Credentials>(
  '/public/login/tolvo-login',
);
export const requestOtpForgotPasswordApi = post<ResponseEnvelope, Contact>('/public/login/forgot-password/pellino');
/**
 * The OTP field is called `otpNumber` here but `otp` in the other checks. `tokenResetPassword` is
 * optional in the answer, yet the next step requires it, so the caller must make sure that it
 * came.
 */
export const verifyOtpForForgotPasswordApi = post<
  ResponseEnvelope<{ tokenResetPassword?: string }>,
  { phoneNumber: string; otpNumber: string }
>('/public/login/forgot-password/pellino/enter-otp');
export const forgotPasswordCreateNewPasswordApi = post<
  ResponseEnvelope<SignedIn>,
  Contact & { password: string; tokenResetPassword: string }
>('/public/login/forgot-password/pellino/create-new-password');
export const requestOTPToChangePasswordApi = post<ResponseEnvelope, { phoneNumber: string }>(
  '/public/otp/requestOTPForPasswordChange',
);
/**
 * As a POST, it carries the device id in the body and not in the URL. The session is partial, so
 * the token may be absent.
 */
export const getGuestAccountApi = post<ResponseEnvelope<Partial<Session>>, { deviceId: string }>(
  '/public/register/getAGuestAccount',
);

export const checkExistPhoneAccountApi = post<ResponseEnvelope<{ result?: boolean }>, Contact>(
  '/public/login/has-account',
);
/**
 * `object` accepts any fields, so the compiler doesn't catch a misspelt one.
 */
export const checkHasSocialAccountApi = post<ResponseEnvelope, object>('/public/login/has-social-account');
export const registerApi = post<ResponseEnvelope, { platform: string }>('/public/register');
export const registerByPhoneNumerApi = post<ResponseEnvelope, { platform: string }>('/public/register/phone');
export const registerWithPinApi = post<ResponseEnvelope, { platform: string }>('/public/register/register');
export const requestOTPForVerifyingPhoneApi = post<ResponseEnvelope, { phoneNumber: string }>(
  '/private/otp/sendOTPForVerifyingPhone',
);
/**
 * Private, unlike the OTP check for registration: it runs in the name of the current session.
 */
export const verifyOtpApi = post<ResponseEnvelope, { phoneNumber: string; otp: string }>(
  '/private/profile/verifyPhoneNumber',
);
export const verifyEmailApi = post<ResponseEnvelope, object>('/public/register/verifyRegisterEmail');
export const verifyOptApi = post<ResponseEnvelope, object>('/public/register/verifyRegisterEmail/enterOtp');
