import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Session } from '@/models/Session';
import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { type Api, post, put, service } from '@/services/endpoint';

interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
}

const socialPaths: Record<string, string> = { fb: 'facebook', apple: 'apple', gg: 'google' };

export const updateFcmTokenApi = put<ResponseEnvelope, { fcmToken: string }>('/private/firebase/update-fcm-token');
export const loginSocialApi: Api<SocialLoginRequest, ResponseEnvelope<Session>> = request =>
  post<ResponseEnvelope<Session>, object>(`/public/login/${socialPaths[request.loginSocialType] ?? 'zalo'}-login`)({
    ...request,
    platform: request.deviceType,
  });
export const signOutApi = put('/private/profile/logout');
export const changePasswordApi = put<ResponseEnvelope, PasswordChange>('/private/profile/change-password');
export const loginApi = post<ResponseEnvelope<Session>, object>('/public/login/email-login');
export const loginByPhoneNumerApi = post<ResponseEnvelope<Session>, object>('/public/login/phone-login');
export const requestOtpForgotPasswordApi = post<ResponseEnvelope, object>('/public/login/forgot-password');
export const verifyOtpForgotPasswordApi = post<ResponseEnvelope, object>('/public/login/forgot-password/enter-otp');

export const updateFcmTokenService = service(updateFcmTokenApi);
export const loginSocialService = service(loginSocialApi);
export const signOut = service(signOutApi);
export const changePasswordService = service(changePasswordApi);
export const login = service(loginApi);
export const loginByPhoneNumerService = service(loginByPhoneNumerApi);
export const requestOtpForgotPasswordService = service(requestOtpForgotPasswordApi);
export const verifyOtpForgotPasswordService = service(verifyOtpForgotPasswordApi);
