import type { NotificationData, NotificationRecord, NotificationTypeName } from '@/models/NotificationRecord';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import type { RatingType } from '@/models/Rating';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { MaskAsReadANotificationAction } from '@/state/NotificationReducer/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { openProfileTab } from './openProfileTab';

type Opener = (data: NotificationData) => void;

const { navigate, push } = NavigationServices;

const withItem =
  (open: (productId: number, data: NotificationData) => void): Opener =>
  data => {
    if (data.productId) {
      open(data.productId, data);
    }
  };

/** What the item's screen shows until it has loaded. */
const previewOf = ({ productId, thumbImage, productName }: NotificationData) => ({
  id: productId,
  imageUrl: thumbImage,
  productName,
});

const openItem = withItem(productId =>
  push('ProductDetail', { productId: Number(productId), productLitleInfo: { imageUrl: '', productName: '' } }),
);

const openOwnItem = (getRequestAddProof: boolean) =>
  withItem((productId, data) =>
    push('ProductDetail', { productId, productLitleInfo: previewOf(data), getRequestAddProof }),
  );

const askForProof = openOwnItem(true);

const openAuction = withItem((id, data) => {
  const productId = Number(id);
  push('ProductDetail', { productId, productLitleInfo: previewOf({ ...data, productId }) });
});

const openRating =
  (ratingType: RatingType): Opener =>
  ({ conversationId, userId, fullname, avatar, productId }) => {
    if (conversationId && userId) {
      const infoBuyerSelected = { id: conversationId, userId, fullname, avatar };
      navigate('SellerRatingBuyer', { infoBuyerSelected, productId, ratingType });
    }
  };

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

const openThread = (id?: number, more?: { commentId?: number }) => {
  if (id) {
    push('ThreadDetail', { id, ...more });
  }
};

const openNothing = () => undefined;

const openers: Record<NotificationTypeName, Opener> = {
  NEW_FOLLOWER: () => navigate('Followers', { screen: 'FollowerTab' }),

  NEW_FOLLOWER_PRODUCT: openOwnItem(false),
  ASK_PROOF: data => {
    if (String(data.statusId) === String(PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET)) {
      navigate('MyPendingList');
    } else {
      askForProof(data);
    }
  },
  YOUR_PRODUCT_APPROVED: openOwnItems('MySellingList'),
  YOUR_PRODUCT_REJECTED: openOwnItems('MyPendingList'),
  WAITING_APPROVAL_PRODUCTS: () => navigate('MyPendingList'),

  RECEIVE_NEW_OFFER: ({ conversationId }) => {
    if (Number(conversationId)) {
      push('Chat', { inboxId: Number(conversationId) });
    }
  },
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
  VERIFY_ID_REJECTED: () => {
    refreshProfile();
    const { verifyId = 'PROCESSING' } = store.getState().MyProfile.userProfile;
    navigate(idScreens[verifyId] ?? idScreens.PROCESSING);
  },
  VERIFY_PHONE_APPROVED: openProfileTab,
  RESPONSE_FEEDBACK: () => navigate('FeedbackHistory'),

  YOUR_PRODUCT_RESONABLE: openItem,
  YOUR_PRODUCT_OVERPRICED: openItem,
  NEW_COMMENT_FOR_PRODUCT: openItem,
  NEW_REPLY_YOUR_COMMENT: openItem,
  NEW_PRODUCT_AROUND: openItem,
  PRODUCT_COMMENT: withItem(productId => push('ProductDetail', { productId })),
  NEW_COMMENT_BIDDING: openAuction,
  BIDDING_PRODUCT_DETAIL: openAuction,
  PUBLIC_OFFER_CONVERT: withItem((id, { cate, condition, productName, thumbImage }) =>
    navigate('DropPrice', {
      product: { id: Number(id), categoryName: cate, conditionName: condition, productName, thumbImage },
    }),
  ),

  SEARCH_PRODUCT: ({ text }) => {
    if (text) {
      navigate('SearchResults', { keySearch: text });
    }
  },
  BUYING_REQUEST_SCREEN: () => navigate('BoostSell'),
  BIDDING_LIST_SCREEN: () => navigate('BiddingListing'),

  NEW_COMMENT_FORUM: ({ forumId }) => openThread(forumId),
  FORUM_THREAD: ({ threadId }) => openThread(threadId),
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
  store.dispatch(MaskAsReadANotificationAction(id));
  // The backend may be newer than the app.
  if (Object.hasOwn(openers, typeName)) {
    openers[typeName](data);
  }
}
