import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Session } from '@/models/Session';
import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { post, put } from '@/services/endpoint';

import type { Contact, Credentials, PasswordSignIn, SignedIn } from './accountApis';

const SOCIAL_PATHS: Record<string, string> = { fb: 'facebook', apple: 'apple', gg: 'google' };

export interface PasswordChange {
  oldPassword: string;
  newPassword: string;
  confirmPassword: string;
}

export const updateFcmTokenApi = put<ResponseEnvelope, { fcmToken: string }>('/private/firebase/update-fcm-token');
export const loginSocialApi = (service: string) =>
  post<ResponseEnvelope<Session & SignedIn>, SocialLoginRequest & { platform: string }>(
    `/public/login/${SOCIAL_PATHS[service] ?? 'zalo'}-login`,
  );
export const signOutApi = put('/private/profile/logout');
export const changePasswordApi = put<ResponseEnvelope, PasswordChange>('/private/profile/change-password');
export const loginApi = post<ResponseEnvelope<Session & PasswordSignIn>, Partial<Contact & Credentials>>(
  '/public/login/email-login',
);
export const loginByPhoneNumerApi = post<ResponseEnvelope<Session & PasswordSignIn>, Partial<Contact & Credentials>>(
  '/public/login/phone-login',
);
export const legacyRequestOtpForgotPasswordApi = post<ResponseEnvelope, object>('/public/login/forgot-password');
export const verifyOtpForgotPasswordApi = post<ResponseEnvelope, object>('/public/login/forgot-password/enter-otp');

interface AppInfo {
  platform: string;
  version: string;
  buildNumber: string;
  /** A `DeviceRecord` as JSON. */
  deviceInfo: string;
}

export const putAppInfoApi = post<ResponseEnvelope, AppInfo>('/public/profile/saveDeviceInfo');
