import { isDeepEqual } from '@/utils/isDeepEqual';

import type { RootState } from './store';

/** Pass both to `useSelector`, so that a component re-renders only when its own value changes. */
export interface SelectorPair<Value> {
  selector: (state: RootState) => Value;
  equalityFn: (previous: Value, next: Value) => boolean;
}

const strict = <Value>(selector: (state: RootState) => Value): SelectorPair<Value> => ({
  selector,
  equalityFn: Object.is,
});

const deep = <Value>(selector: (state: RootState) => Value): SelectorPair<Value> => ({
  selector,
  equalityFn: isDeepEqual,
});

export const appTokenSelector = strict(({ AuthPersistent: { session } }) =>
  // The session is stored as the backend sent it, and is read before any error boundary exists.
  typeof session?.token === 'string' ? session.token : undefined,
);

/** Identifies the session: unlike the token, it stays the same when the session is renewed. */
export const sessionIdSelector = strict(
  (state: RootState) => state.AuthPersistent.firstToken ?? appTokenSelector.selector(state),
);

/** @unused The sign-up screens read the whole slice. */
export const signupContextSelector = strict(state => state.SignUp.context);
export const signupAvatarSelector = strict(state => state.SignUp.defaultAvatar);

export const accountTypeSelector = strict(state => state.MyProfile?.userProfile?.accountType);
export const userAvatarSelector = strict(state => state.MyProfile.userProfile.avatar);
export const unreadFeedSelector = strict(state => state.MyProfile.feedbackUnread);
export const phoneNummberSelector = strict(state => state.MyProfile.userProfile.phoneNumber);
export const verifyIdSelector = strict(state => state.MyProfile.userProfile.verifyId);
export const userProfileSelector = deep(state => state.MyProfile.userProfile);
export const userProfileIdSelector = deep(state => state.MyProfile.userProfile.id);

export const userLocalesSelector = deep(state => state.MyProfile.locales);
export const usingLocaleModeSelector = deep(state => state.MyProfile.usingLocaleMode);
export const currentLocaleTempSelector = deep(state => state.MyProfile.currentLocaleTemp);
export const currentLocaleSelector = deep(state => state.MyProfile.locales?.find(locale => locale.isCurrent));

export const categoriesSelector = deep(state => state.CategoryList.categoryList);
export const likeCateIdsSelector = deep(state => state.MyProfile.likeCateIds);
export const shippingsSelector = deep(state => state.CategoryList.shippingStatus);

export const detailAutoPlaySelector = strict(state => state.AppAudioConfig.detailAutoPlay);
export const productConditionsSelector = deep(state => state.FilterModalState.filterCollection.productConditions);
export const shoesSizesSelector = deep(state => state.AppConfigReducer.config.cateGiayConfig?.size);
export const shoesOriginalitySelector = deep(state => state.AppConfigReducer.config.cateGiayConfig?.authentic);

export const guidePostSelector = strict(state => state.TooltipManagement.guidePost);
export const homepageTourguideSelector = strict(state => state.ToursGuide.homepage);
export const totalUnreadSelector = deep(state => state.InboxReducer.unreadConversationNumbers.total);
export const buyingUnreadSelector = deep(state => state.InboxReducer.unreadConversationNumbers.buying);
export const sellingUnreadSelector = deep(state => state.InboxReducer.unreadConversationNumbers.selling);
export const notifyBadgeSelector = strict(state => state.NotificationReducer.notifyBadge);
export const bulletinBadgeSelector = strict(state => state.Bulletin.badgeCounter);
export const showHelperCommentSelector = strict(state => state.ForumHelper.showHelperComment);

export const selectProductDetailState = (state: RootState) => state.ProductDetailState;

export const descriptionSelector = deep(state => state.postProduct.infoDescriptionPost);
export const photosSelector = deep(state => state.postProduct.imagesPostCatch);
export const numProductsOfSellingSelector = deep(state => state.MyProductSellingList.myProductNumber.selling);
export const numProductsOfApprovingSelector = strict(state => state.MyProductSellingList.myProductNumber.approving);
export const postedCounterSelector = strict(state => state.RateApp.postedCounter);
export const ratingStatusSelector = strict(state => state.RateApp.ratingStatus);
export const stepRatingSelector = strict(state => state.RateApp.stepRating);

export const dynamicLinkSelector = deep(state => state.DynamicLinkReducer.dataDynamicLink);
export const initialNotificationSelector = deep(state => state.DynamicLinkReducer.initialNotification);
export const categoryEventsSelector = strict(state => state.EventsReducer.reponseEvents);
export const promotionPopupSelector = deep(state => state.DynamicLinkReducer.promotionPopup);
