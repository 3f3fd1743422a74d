import { AppAudioConfig } from './AppAudioConfig/reducer';
import { AppConfigReducer } from './AppConfigReducer/reducer';
import { AuthPersistent } from './AuthPersistent/reducer';
import { BlockReducer } from './BlockReducer/reducer';
import { BoostAProduct } from './BoostAProduct/reducer';
import { Bulletin } from './Bulletin/reducer';
import { CategoryList } from './CategoryList/reducer';
import { changePasswordState } from './changePasswordState/reducer';
import { ChatReducer } from './ChatReducer/reducer';
import { narrowedLists } from './ConversationLists/lists';
import { ConversationSearchAllOfChat, foundProducts, foundUsers } from './ConversationSearch/reducer';
import { createRootReducer } from './core/persist';
import { slice } from './core/slice';
import { DynamicLinkReducer } from './DynamicLinkReducer/reducer';
import { EventsReducer } from './EventsReducer/reducer';
import { FilterModalState } from './FilterModalState/reducer';
import { FollowReducer } from './FollowReducer/reducer';
import { ForgotPassword } from './ForgotPassword/reducer';
import { ForumHelper } from './ForumHelper/reducer';
import { HistorySearchKeyState } from './HistorySearchKeyState/reducer';
import { HomePlaces } from './HomePlaces/reducer';
import { InboxReducer } from './InboxReducer/reducer';
import { InvoiceReducer } from './InvoiceReducer/reducer';
import { Login } from './Login/reducer';
import { MarkAsSoldState } from './MarkAsSoldState/reducer';
import { MyProductSellingList } from './MyProductSellingList/reducer';
import { MyProfile } from './MyProfile/reducer';
import { NotificationReducer } from './NotificationReducer/reducer';
import { NotificationSettings } from './NotificationSettings/reducer';
import { withFirstPageOnly } from './pagedList/withFirstPageOnly';
import { postProduct } from './postProduct/reducer';
import { ProductDetailState } from './ProductDetailState/reducer';
import { ProductListSimillarState } from './ProductListSimillarState/reducer';
import { ProductShareFacebookReducer } from './ProductShareFacebookReducer/reducer';
import { RateApp } from './RateApp/reducer';
import { SearchKey } from './SearchKey/reducer';
import { SellerRatingBuyerState } from './SellerRatingBuyerState/reducer';
import { SendFeedback } from './SendFeedback/reducer';
import { SignUp } from './SignUp/reducer';
import { Socket } from './Socket/reducer';
import { StatisticBoostOfProduct } from './StatisticBoostOfProduct/reducer';
import { Toggles } from './Toggles/reducer';
import { TooltipManagement } from './TooltipManagement/reducer';
import { ToursGuide } from './ToursGuide/reducer';
import { VerifyID } from './VerifyID/reducer';
import { whatNewReducer } from './whatNewReducer/reducer';
import { Writes } from './Writes/reducer';

export const slices = {
  AppAudioConfig: slice(AppAudioConfig, { record: 'AppAudioConfig', guestKeeps: ['detailAutoPlay'] }),
  AppConfigReducer: slice(AppConfigReducer, {
    record: 'AppConfigPersistent',
    cached: ['config'],
    staysAfterSignOut: true,
  }),
  AuthPersistent: slice(AuthPersistent, {
    record: 'AuthPersistent',
    cached: ['introList'],
    isSecret: true,
    staysAfterSignOut: ['endingToken'],
  }),
  BlockReducer: slice(BlockReducer),
  // Its screen must not open with an earlier item's figures, and neither must that of StatisticBoostOfProduct.
  BoostAProduct: slice(BoostAProduct, { trim: () => ({}) }),
  Bulletin: slice(Bulletin, { staysAfterSignOut: true }),
  CategoryList: slice(CategoryList, {
    record: 'CategoryListPersistent',
    cached: ['categoryList', 'shippingStatus'],
    staysAfterSignOut: true,
  }),
  changePasswordState: slice(changePasswordState),
  ChatReducer: slice(ChatReducer, {
    record: 'ChatReducer',
    only: ['sharePhoneToolTipsStatus', 'failedMessages'],
    guestKeeps: ['sharePhoneToolTipsStatus'],
  }),
  ConversationsByProduct: slice(narrowedLists.ConversationsByProduct.reducer),
  ConversationsByUser: slice(narrowedLists.ConversationsByUser.reducer),
  ConversationSearchAllOfChat: slice(ConversationSearchAllOfChat),
  ConversationSearchProductOfChat: slice(foundProducts.reducer),
  ConversationSearchUserOfChat: slice(foundUsers.reducer),
  DynamicLinkReducer: slice(DynamicLinkReducer, {
    record: 'DynamicLinkManagement',
    cached: ['promotionPopup'],
    migrate: stored => ({ ...stored, dataDynamicLink: '' }),
    // A pending link still opens for whoever signs in next, but the rest was sent to the user.
    staysAfterSignOut: ['dataDynamicLink'],
  }),
  EventsReducer: slice(EventsReducer, { staysAfterSignOut: true }),
  FilterModalState: slice(FilterModalState, { staysAfterSignOut: true }),
  FollowReducer: slice(FollowReducer),
  ForgotPassword: slice(ForgotPassword),
  ForumHelper: slice(ForumHelper, { record: 'ForumHelper', staysAfterSignOut: true }),
  HistorySearchKeyState: slice(HistorySearchKeyState, {
    record: 'HistorySearchKeyPersistent',
    cached: ['listHistorySearchKey'],
    staysAfterSignOut: true,
  }),
  HomePlaces: slice(HomePlaces, { staysAfterSignOut: true }),
  InboxReducer: slice(InboxReducer, { trim: withFirstPageOnly }),
  InvoiceReducer: slice(InvoiceReducer, { record: 'InvoiceReducer' }),
  // Only AuthPersistent stores the session, because its record is encrypted.
  Login: slice(Login, { trim: state => ({ ...state, session: undefined }) }),
  MarkAsSoldState: slice(MarkAsSoldState),
  MyProductSellingList: slice(MyProductSellingList),
  MyProfile: slice(MyProfile, {
    record: 'MyProfile',
    only: ['userProfile', 'locales', 'usingLocaleMode'],
    cached: ['userProfile', 'locales'],
    // Without a district for a moment, the onboarding would replace every screen.
    guestKeeps: ['usingLocaleMode', 'currentLocaleTemp', 'locales'],
  }),
  NotificationReducer: slice(NotificationReducer, { trim: withFirstPageOnly }),
  NotificationSettings: slice(NotificationSettings),
  postProduct: slice(postProduct, {
    record: 'PostProduct',
    guestKeeps: ['infoDescriptionPost', 'imagesPostCatch', 'unansweredPost', 'timedOutAt'],
  }),
  SearchKey: slice(SearchKey),
  ProductDetailState: slice(ProductDetailState),
  ProductListSimillarState: slice(ProductListSimillarState),
  ProductShareFacebookReducer: slice(ProductShareFacebookReducer, {
    record: 'ProductShareFacebookManagement',
    migrate: () => ({ productShareFacebook: '' }),
  }),
  RateApp: slice(RateApp, { record: 'RateApp', except: ['stepRating'] }),
  SellerRatingBuyerState: slice(SellerRatingBuyerState),
  SendFeedback: slice(SendFeedback),
  SignUp: slice(SignUp, {
    record: 'SignUp',
    only: ['phoneVeryfied', 'defaultAvatar', 'defaultUserName'],
  }),
  Socket: slice(Socket, { record: 'Socket', only: ['queuev2'] }),
  StatisticBoostOfProduct: slice(StatisticBoostOfProduct, { trim: () => ({}) }),
  Toggles: slice(Toggles, { record: 'Toggles', only: ['follow', 'unanswered'] }),
  TooltipManagement: slice(TooltipManagement, {
    record: 'TooltipManagement',
    migrate: ({ ignoreSellerSignIn }) => ({
      placeBidTip: false,
      biddingHelpAllTip: false,
      boostSellHelpAllTip: false,
      guidePost: false,
      ignoreSellerSignIn,
    }),
    staysAfterSignOut: ['placeBidTip', 'biddingHelpAllTip', 'boostSellHelpAllTip', 'guidePost'],
  }),
  ToursGuide: slice(ToursGuide, {
    record: 'ToursGuide',
    migrate: () => ({ homepage: undefined }),
    staysAfterSignOut: true,
  }),
  // Nothing about identity documents may be stored.
  VerifyID: slice(VerifyID, { trim: () => ({}) }),
  whatNewReducer: slice(whatNewReducer, { record: 'WhatNewReducer', staysAfterSignOut: true }),
  Writes: slice(Writes, { record: 'Writes', only: ['unsent'] }),
};

export const rootReducer = createRootReducer(slices);
