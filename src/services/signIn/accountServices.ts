import { Platform } from 'react-native';

import type { ProfileStatus } from '@/models/ProfileStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Session } from '@/models/Session';
import { checked } from '@/services/checked';
import { get, post, service } from '@/services/endpoint';

/** How a person is reached: a phone number as "+84…", or an e-mail address. */
export type Contact = { phoneNumber: string } | { email: string };

/** What the backend proposes for a new account. */
interface Proposals {
  defaultAvatar?: string;
  defaultFullname?: string;
}

/** A session, with what the app keeps of the person beside the profile. */
interface SignedIn extends Partial<Session> {
  status?: ProfileStatus;
}

interface Credentials {
  password: string;
  /** The guest whose things the account takes over. */
  guestId?: number;
}

interface Conversion {
  avatar: string;
  fullname: string;
}

type Registration = Contact & Credentials & Conversion & { permanentAddress?: string; personalTaxCode?: string };

const withPlatform = (body: object) => ({ ...body, platform: Platform.OS });

export const requestOtpForRegisterApi = post<ResponseEnvelope<Proposals>, Contact>('/public/otp/sendOTPForRegister');
export const verifyOtpForRegisterApi = post<ResponseEnvelope<{ result?: boolean }>, Contact & { otp: string }>(
  '/public/otp/verifyOTP',
);
export const enterRegistrationPasswordApi = post<ResponseEnvelope<SignedIn>, Registration>('/public/register/pellino');
export const checkValidUsernameApi = get<ResponseEnvelope, { fullname: string }>('/public/register/isAllowFullname');
export const convertMorvaniPhoneToDuskleafApi = post<ResponseEnvelope<SignedIn>, Conversion>(
  '/private/profile/convertPhoneAccountToPellino',
);
export const convertSocialToDuskleafApi = post<
  ResponseEnvelope<SignedIn>,
  Conversion & { password: string; phoneNumber: string }
>('/private/profile/convertSocialAccountToPellino');
export const tolvoSignInApi = post<
  ResponseEnvelope<SignedIn & Proposals & { isPellinoAccount?: boolean }>,
  Contact & Credentials
>('/public/login/tolvo-login');
export const requestOtpForgotPasswordApi = post<ResponseEnvelope, Contact>('/public/login/forgot-password/pellino');
export const verifyOtpForForgotPasswordApi = post<
  ResponseEnvelope<{ tokenResetPassword?: string }>,
  { phoneNumber: string; otpNumber: string }
>('/public/login/forgot-password/pellino/enter-otp');
export const forgotPasswordCreateNewPasswordApi = post<
  ResponseEnvelope<SignedIn>,
  Contact & { password: string; tokenResetPassword: string }
>('/public/login/forgot-password/pellino/create-new-password');
export const requestOTPToChangePasswordApi = post<ResponseEnvelope, string>(
  '/public/otp/requestOTPForPasswordChange',
  phoneNumber => ({ phoneNumber }),
);
export const getGuestAccountApi = post<ResponseEnvelope<Partial<Session>>, string>(
  '/public/register/getAGuestAccount',
  deviceId => ({ deviceId }),
);

export const checkExistPhoneAccountApi = post<ResponseEnvelope, object>('/public/login/has-account');
export const checkHasSocialAccountApi = post<ResponseEnvelope, object>('/public/login/has-social-account');
export const registerApi = post<ResponseEnvelope, object>('/public/register', withPlatform);
export const registerByPhoneNumerApi = post<ResponseEnvelope, object>('/public/register/phone', withPlatform);
export const registerWithPinApi = post<ResponseEnvelope, object>('/public/register/register', withPlatform);
export const requestOtpRegisterApi = post<ResponseEnvelope, string>('/public/otp/sendOTPForRegister', phoneNumber => ({
  phoneNumber,
}));
export const requestOTPForVerifyingPhoneApi = post<ResponseEnvelope, string>(
  '/private/otp/sendOTPForVerifyingPhone',
  phoneNumber => ({ phoneNumber }),
);
export const verifyOtpApi = post<ResponseEnvelope, { phoneNumber: string; otp: string }>(
  '/private/profile/verifyPhoneNumber',
);
export const verifyEmailApi = post<ResponseEnvelope, object>('/public/register/verifyRegisterEmail');
export const verifyOptApi = post<ResponseEnvelope, object>('/public/register/verifyRegisterEmail/enterOtp');

/** Sends a code to whoever has no account yet; one who has is refused with the code 508. */
export const requestOtpForRegisterService = checked(service(requestOtpForRegisterApi));
/** A wrong code is a success too, without the result. */
export const verifyOtpForRegisterService = service(verifyOtpForRegisterApi);
export const enterRegistrationPasswordService = service(enterRegistrationPasswordApi);
export const checkValidUsernameService = service(checkValidUsernameApi);
export const convertMorvaniPhoneToDuskleafService = service(convertMorvaniPhoneToDuskleafApi);
export const convertSocialToDuskleafService = service(convertSocialToDuskleafApi);
export const tolvoSignInService = checked(service(tolvoSignInApi));
export const requestOtpForgotPasswordService = checked(service(requestOtpForgotPasswordApi));
export const verifyOtpForForgotPasswordService = service(verifyOtpForForgotPasswordApi);
export const forgotPasswordCreateNewPasswordService = service(forgotPasswordCreateNewPasswordApi);
export const requestOTPToChangePasswordService = service(requestOTPToChangePasswordApi);
/** The account of this installation, which works without a sign-in. */
export const getGuestAccountService = service(getGuestAccountApi);

export const checkExistPhoneAccountService = service(checkExistPhoneAccountApi);
export const checkHasSocialAccountService = service(checkHasSocialAccountApi);
export const register = service(registerApi);
export const registerByPhoneNumerService = service(registerByPhoneNumerApi);
export const registerWithPin = service(registerWithPinApi);
export const requestOtpRegisterService = service(requestOtpRegisterApi);
export const requestOTPForVerifyingPhoneService = service(requestOTPForVerifyingPhoneApi);
export const verifyOtpService = (phoneNumber: string, otp: string) => service(verifyOtpApi)({ phoneNumber, otp });
export const verifyEmail = service(verifyEmailApi);
export const verifyOpt = service(verifyOptApi);
