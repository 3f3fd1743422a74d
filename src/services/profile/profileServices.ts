import { service } from '@/services/service';

import * as apis from './profileApis';

export const getUserProfileService = service(apis.getUserProfileApi);
export const getUserStatusService = service(apis.getUserStatusApi);
/** The number of unread replies to the user's feedback. */
export const getUnReadFeedbackNumberService = service(apis.getUnReadFeedbackNumberApi);
export const verifyPhoneNumberService = service(apis.verifyPhoneNumberApi);
export const verifyFacebookService = service(apis.verifyFacebookApi);
export const addFriendService = service(apis.addFriendApi);
