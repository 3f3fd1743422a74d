import type { ImageIdDataUrl } from '@/models/IdVerification';
import type { ProfileStatus } from '@/models/ProfileStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { UserProfile } from '@/models/UserProfile';
import { get, post, put } from '@/services/endpoint';

export type ProfileChanges = Partial<Omit<UserProfile, 'phoneNumber'>> & {
  /** null removes the number. */
  phoneNumber?: string | null;
};

export interface DeleteAccountRequest {
  /** Only for account types that have one. */
  password?: string;
  reason: { question: string; reason: string };
}

export const getUserProfileApi = get<ResponseEnvelope<UserProfile>>('/private/profile');
/** Changes only the fields that are sent, of which `fullname` must be one. */
export const updateUserProfileApi = put<ResponseEnvelope, ProfileChanges>('/private/profile/update');
export const updateAvatarApi = put<ResponseEnvelope, { avatarUrl: string }>('/private/profile/update-avatar');
export const putPublishPhoneNumberApi = put<ResponseEnvelope, { publishPhoneNumber: boolean }>(
  '/private/profile/publishPhoneNumber',
);
export const submitDeleteAccountApi = post<ResponseEnvelope, DeleteAccountRequest>('/private/profile/deleteMyAccount');
export const getUserStatusApi = get<ResponseEnvelope<ProfileStatus>>('/private/profile/getUserStatus');
export const getUnReadFeedbackNumberApi = get<ResponseEnvelope<{ feedbackNumber: number }>>(
  '/private/profile/getReddotStatus',
);
export const verifyPhoneNumberApi = post<ResponseEnvelope, { phoneNumber?: string }>(
  '/private/profile/verify-phone-number',
);
export const verifyFacebookApi = post<ResponseEnvelope, { token: string }>('/private/profile/verify-facebook');
/** Sends a mail whose link verifies the address. */
export const verifyEmailApi = post<ResponseEnvelope, { email: string }>('/private/profile/verify-email');
export const verifyIDApi2 = post<ResponseEnvelope, ImageIdDataUrl>('/private/profile/verify-id-2');
export const getInfoRejectVerifyIDApi = get<ResponseEnvelope<{ content?: string }>>(
  '/private/profile/get-id-verify-rejected-info',
);

export interface InviteCodeInfo {
  code: string;
  /** The invitation to share, with the code in it. */
  shareContent: string;
}

export const getInviteCodeInfoApi = get<ResponseEnvelope<InviteCodeInfo>>('/private/profile/getInviteCode');
export const addFriendApi = post<ResponseEnvelope, { code: string | number }>('/private/profile/addFriend');
export const postRateAppOnStoreApi = post<ResponseEnvelope, { store: 'APP_STORE' | 'GOOGLE_PLAY' }>(
  '/private/rate-app-store',
);

/** A single sign-on token for the app's own web pages. */
export const getTokenOutAppApi = get<ResponseEnvelope<{ token?: string }>>('/private/profile/getOutAppToken');
