/*
 * Opens the screen that belongs to a pressed entry of the notification list. `openNotification`
 * first marks the entry as read in the store, then looks up its type in `openers`, which adds the
 * list's own handlers to those shared with push messages. Ids that a screen cannot do without are
 * checked in the handlers, so an incomplete entry is marked as read but opens nothing.
 */
import type { NotificationData, NotificationRecord, NotificationTypeName } from '@/models/NotificationRecord';
import type { RatingType } from '@/models/Rating';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { MaskAsReadANotificationAction } from '@/state/NotificationReducer/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { commonOpeners, openItem, withItem } from './commonOpeners';
import { openProfileTab } from './openProfileTab';

type Opener = (data: NotificationData) => void;

const { navigate } = NavigationServices;

/**
 * Builds the handler for one direction of rating. Without both a conversation and a user there is
 * nobody to rate, so a null `conversationId` opens nothing.
 */
const openRating =
  (ratingType: RatingType): Opener =>
  ({ conversationId, userId, fullname, avatar, productId }) => {
    if (conversationId && userId) {
      const infoBuyerSelected = { id: conversationId, userId, fullname, avatar };
      navigate('SellerRatingBuyer', { infoBuyerSelected, productId, ratingType });
    }
  };

/**
 * The events go out before the navigation, so lists that are already mounted are told to reload
 * even when their screen is not the one opened.
 */
const openOwnItems = (screen: 'MySellingList' | 'MyPendingList') => () => {
  emitter.emit(AppEvents.SELLING_PRODUCT_REFRESH_LIST);
  emitter.emit(AppEvents.PENDING_PRODUCT_REFRESH_LIST);
  navigate(screen);
};

const refreshProfile = () => store.dispatch(ProfileRequestAction());

const idScreens = {
  PROCESSING: 'WaitingVerifyID',
  REJECTED: 'RejectVerifyID',
  VERIFIED: 'VerifyIdSuccess',
} as const;

/**
 * `more` adds params to the id, such as the comment to go to.
 */
const openThread = (id?: number, more?: { commentId?: number }) => {
  if (id) {
    navigate('ThreadDetail', { id, ...more });
  }
};

const openNothing = () => undefined;

/**
 * The `Record` type demands an entry for every notification type, which is why types that open
 * nothing are listed too. Entries below the spread would win over shared ones of the same name.
 */
const openers: Record<NotificationTypeName, Opener> = {
  ...commonOpeners,
  NEW_FOLLOWER: () => navigate('Followers', { screen: 'FollowerTab' }),

  YOUR_PRODUCT_APPROVED: openOwnItems('MySellingList'),
  YOUR_PRODUCT_REJECTED: openOwnItems('MyPendingList'),
  PRODUCT_SUPPORT_CONVERSATION: ({ conversationId, productId }) =>
    navigate('NoReplyConversation', {
      conversationId: conversationId ?? undefined,
      productId: productId ? String(productId) : undefined,
    }),

  CHOOSE_BUYER: withItem(productId => navigate('MySellingMarkAsSold', { productId })),
  PRODUCT_SOLD_TO_YOU: openRating('BUYER_RATING_SELLER'),
  YOUR_PRODUCT_SOLD: openRating('SELLER_RATING_BUYER'),

  VERIFY_ID: () => {
    refreshProfile();
    navigate('VerifyIdSuccess');
  },
  // The screen depends on the verification state in the store at this moment, not on the entry's
  // type. A missing state, or one without a screen in `idScreens`, counts as still processing.
  VERIFY_ID_REJECTED: () => {
    refreshProfile();
    const { verifyId = 'PROCESSING' } = store.getState().MyProfile.userProfile;
    navigate(idScreens[verifyId] ?? idScreens.PROCESSING);
  },
  VERIFY_PHONE_APPROVED: openProfileTab,
  RESPONSE_FEEDBACK: () => navigate('FeedbackHistory'),

  YOUR_PRODUCT_OVERPRICED: openItem,
  NEW_COMMENT_FOR_PRODUCT: openItem,
  NEW_REPLY_YOUR_COMMENT: openItem,
  SEARCH_PRODUCT: ({ text }) => {
    if (text) {
      navigate('SearchResults', { keySearch: text });
    }
  },

  NEW_COMMENT_FORUM: ({ forumId }) => openThread(forumId),
  FORUM_THREAD: ({ threadId }) => openThread(threadId),
  // A reply opens at the comment it answers: comment 3 with parent 2 passes 2, and comment 3
  // without a parent passes 3.
  FORUM_THREAD_COMMENT: ({ threadId, commentId, parentCommentId }) =>
    openThread(threadId, { commentId: parentCommentId || commentId }),
  FORUM_GROUP: ({ groupId }) => {
    if (groupId) {
      navigate('GroupDetail', { groupId });
    }
  },

  CREATE_GREETING_CARD: () => navigate('Tet2021'),
  RECEIVE_RATING: openNothing,
  ADMIN_PUSH_NOTIFICATION: openNothing,
};

/** Marks an entry of the notification list as opened, and opens what it is about. */
export function openNotification({ id, typeName, data }: NotificationRecord): void {
  // Done before the lookup, so an entry of an unknown type is marked as read as well.
  store.dispatch(MaskAsReadANotificationAction(id));
  // The backend may be newer than the app.
  if (Object.hasOwn(openers, typeName)) {
    openers[typeName](data);
  }
}
