import { post, put, service } from '@/services/endpoint';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';

export const updateFcmTokenApi = put<ResponseEnvelope, { fcmToken: string }>('/private/firebase/update-fcm-token');
export const signOutApi = put('/private/profile/logout');
export const getGuestAccountApi = post<ResponseEnvelope<{ token?: string }>, string>(
  '/public/register/getAGuestAccount',
  deviceId => ({ deviceId }),
);

export const updateFcmTokenService = service(updateFcmTokenApi);
export const signOut = service(signOutApi);
/** The account of this installation, which works without a sign-in. */
export const getGuestAccountService = service(getGuestAccountApi);
