import { Platform } from 'react-native';

import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './profileApis';

export const getUserProfileService = checked(service(apis.getUserProfileApi));
const sendProfileChanges = checked(service(apis.updateUserProfileApi));
/** The backend wants a name each time. One that isn't changed is loaded first, since another phone may have changed it. */
export async function updateUserProfileService(changes: apis.ProfileChanges) {
  const { fullname = (await getUserProfileService()).data?.fullname } = changes;
  return sendProfileChanges({ ...changes, fullname });
}
export const updateAvatarService = checked(service(apis.updateAvatarApi));
/** Sets whether buyers see the user's phone number. */
export const putPublishPhoneNumberService = checked(
  service(apis.putPublishPhoneNumberApi, (publishPhoneNumber: boolean) => ({ publishPhoneNumber })),
);
export const submitDeleteAccountService = checked(service(apis.submitDeleteAccountApi));
export const getUserStatusService = checked(service(apis.getUserStatusApi));
/** The number of unread replies to the user's feedback. */
export const getUnReadFeedbackNumberService = service(apis.getUnReadFeedbackNumberApi);
export const verifyPhoneNumberService = checked(service(apis.verifyPhoneNumberApi));
export const verifyFacebookService = checked(service(apis.verifyFacebookApi));
export const verifyEmailService = checked(service(apis.verifyEmailApi));
export const verifyID2Service = checked(service(apis.verifyIDApi2));
export const getInfoRejectVerifyIDService = checked(service(apis.getInfoRejectVerifyIDApi));
export const getInviteCodeInfoService = checked(service(apis.getInviteCodeInfoApi));
export const addFriendService = checked(service(apis.addFriendApi));
export const postRateAppOnStoreService = () =>
  service(apis.postRateAppOnStoreApi)({ store: Platform.OS === 'ios' ? 'APP_STORE' : 'GOOGLE_PLAY' });
