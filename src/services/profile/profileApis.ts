import type { ProfileStatus } from '@/models/ProfileStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { UserProfile } from '@/models/UserProfile';
import { get, post } from '@/services/endpoint';

export const getUserProfileApi = get<ResponseEnvelope<UserProfile>>('/private/profile');
export const getUserStatusApi = get<ResponseEnvelope<ProfileStatus>>('/private/profile/getUserStatus');
export const getUnReadFeedbackNumberApi = get<ResponseEnvelope<{ feedbackNumber: number }>>(
  '/private/profile/getReddotStatus',
);
export const verifyPhoneNumberApi = post<ResponseEnvelope, { phoneNumber?: string }>(
  '/private/profile/verify-phone-number',
);
export const verifyFacebookApi = post<ResponseEnvelope, { token: string }>('/private/profile/verify-facebook');
export const addFriendApi = post<ResponseEnvelope, { code: string | number }>('/private/profile/addFriend');
export const postRateAppOnStoreApi = post<ResponseEnvelope, { store: 'APP_STORE' | 'GOOGLE_PLAY' }>(
  '/private/rate-app-store',
);

/** A single sign-on token for the app's own web pages. */
export const getTokenOutAppApi = get<ResponseEnvelope<{ token?: string }>>('/private/profile/getOutAppToken');
