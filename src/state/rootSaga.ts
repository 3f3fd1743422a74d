import { all, call } from 'typed-redux-saga';

import { appConfigWatcher } from './AppConfigReducer/appConfigWatcher';
import { processAuthenticatedWatcher, processSignOutWatcher, updateFCMTokenWatcher } from './AuthPersistent/watchers';
import { blockWatcher } from './BlockReducer/watchers';
import { BoostAProductProductWacher } from './BoostAProduct/watchers';
import { bulletinBadgeWatcher } from './Bulletin/watchers';
import { changePasswordWatcher } from './changePasswordState/watchers';
import { ConversationsByProductWatcher, conversationsByUserWatcher } from './ConversationLists/watchers';
import {
  conversationSearhOfAllWatcher,
  conversationSearhOfProductWatcher,
  conversationSearhOfUserWatcher,
} from './ConversationSearch/watchers';
import { restartOnError, runWatchers } from './core/watch';
import { filterModalWatcher } from './FilterModalState/filterModalWatcher';
import { followWatcher } from './FollowReducer/watchers';
import { historySearchKeyOnFirstWatcher, historySearchKeyWatcher } from './HistorySearchKeyState/watchers';
import { inboxWatcher } from './InboxReducer/watchers';
import { cleanUpAfterLaunch, localFilesWatcher, releaseFilesOfResetDraft } from './localFiles/watchers';
import { loginByPhoneNumberRequestWatcher, loginRequestWatcher, loginSocialRequestWatcher } from './Login/watchers';
import { MarkAsSoldRequestWatcher } from './MarkAsSoldState/watchers';
import { SellingMyProductListRequestWatcher } from './MyProductSellingList/watchers';
import { identifyUserWatcher } from './MyProfile/identifyUserWatcher';
import {
  didVerifyEmailWatcher,
  didVerifyFacebookWatcher,
  didVerifyPhoneNumberWatcher,
  profileWatcher,
  signOutWatcher,
} from './MyProfile/watchers';
import { fetchNotificationWatcher } from './NotificationReducer/watchers';
import { getNotificationSettingsWatcher, updateNotificationSettingsWatcher } from './NotificationSettings/watchers';
import { didUserLikeProductWatcher, getProductDetailWatcher } from './ProductDetailState/watchers';
import { getProductListSimillarWatcher } from './ProductListSimillarState/watchers';
import { closePromotionInAppWatcher, getPromotionInAppWatcher } from './promotion/watchers';
import { considerRateAppOnStoreWatcher, postRateAppWatcher } from './RateApp/watchers';
import { renderFailedWatcher } from './recovery/watchers';
import { onFirstSearchKeyWatcher } from './SearchKey/watchers';
import { getListBadgeSellerRatingBuyerWatcher, getsellerRatingBuyerWatcher } from './SellerRatingBuyerState/watchers';
import { sendFeedbackWatcher } from './SendFeedback/watchers';
import { chatDetailWatcher, emitTextSuccessChannelWatcher } from './Socket/watchers';
import { GetStatisticBoostOfProductWacher } from './StatisticBoostOfProduct/watchers';
import {
  deleteDroppedPhotosWatcher,
  getInfoRejectVerifyIDWatcher,
  updateIDOfImageWatcher,
  verifyIDWatcher,
} from './VerifyID/watchers';

/** No screen dispatches their actions. */
const idleWatchers = [
  loginSocialRequestWatcher,
  loginRequestWatcher,
  loginByPhoneNumberRequestWatcher,
  historySearchKeyWatcher,
  onFirstSearchKeyWatcher,
  didUserLikeProductWatcher,
  getProductListSimillarWatcher,
  MarkAsSoldRequestWatcher,
];

const watchers = [
  processAuthenticatedWatcher,
  updateFCMTokenWatcher,
  signOutWatcher,
  processSignOutWatcher,
  changePasswordWatcher,
  profileWatcher,
  identifyUserWatcher,
  didVerifyEmailWatcher,
  didVerifyPhoneNumberWatcher,
  didVerifyFacebookWatcher,
  updateIDOfImageWatcher,
  verifyIDWatcher,
  getInfoRejectVerifyIDWatcher,
  fetchNotificationWatcher,
  getNotificationSettingsWatcher,
  updateNotificationSettingsWatcher,
  getPromotionInAppWatcher,
  closePromotionInAppWatcher,
  filterModalWatcher,
  inboxWatcher,
  conversationsByUserWatcher,
  ConversationsByProductWatcher,
  conversationSearhOfAllWatcher,
  conversationSearhOfUserWatcher,
  conversationSearhOfProductWatcher,
  localFilesWatcher,
  appConfigWatcher,
  bulletinBadgeWatcher,
  getProductDetailWatcher,
  getListBadgeSellerRatingBuyerWatcher,
  getsellerRatingBuyerWatcher,
  SellingMyProductListRequestWatcher,
  BoostAProductProductWacher,
  GetStatisticBoostOfProductWacher,
  considerRateAppOnStoreWatcher,
  postRateAppWatcher,
  renderFailedWatcher,
  followWatcher,
  blockWatcher,
  sendFeedbackWatcher,
  chatDetailWatcher,
  ...idleWatchers,
];

/** Sagas with `take` loops of their own. */
const loops = [
  deleteDroppedPhotosWatcher,
  emitTextSuccessChannelWatcher,
  releaseFilesOfResetDraft,
  cleanUpAfterLaunch,
  // No screen dispatches its action.
  historySearchKeyOnFirstWatcher,
];

export function* rootSaga() {
  yield* all([call(runWatchers, watchers.flat()), ...loops.map(loop => call(restartOnError, loop))]);
}
