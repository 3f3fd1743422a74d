/*
 * Routes push messages by their `action`, through one table for tapped notifications and another
 * for messages that arrive in the foreground. The entry points at the end unpack the data and call
 * `runHandler`, which ignores actions its table lacks. A tap closes the in-app browser and usually
 * opens a screen, while an arrival mostly refreshes the store or tells mounted screens to reload.
 * The values in a message are strings, so handlers convert ids with `toId` where a screen expects
 * numbers.
 */
import { Platform } from 'react-native';

import type { PushActionCode, PushMessage, PushMessageData } from '@/models/PushMessage';
import type { RouteName } from '@/models/routes';
import { closeInAppBrowser } from '@/platform/inAppBrowser/inAppBrowser';
import { FeedbackUnreadNumberRequestAction, ProfileRequestAction } from '@/state/MyProfile/actions';
import { RatingGetUnrateProductSoldToBuyerAction } from '@/state/SellerRatingBuyerState/actions';
import { store } from '@/state/store';
import { logEvent } from '@/utils/analytics';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices, type OpenScreen } from '@/utils/NavigationServices';

import { refreshSellingLists } from '../product/refreshSellingLists';

import { commonOpeners, openChat, toId, withItem } from './commonOpeners';
import { openProfileTab } from './openProfileTab';

type PushHandler = (data: PushMessageData) => void;

/**
 * Taken off the object and called on their own, so these methods must not rely on `this`.
 */
const { getCurrentRoute, navigate, replace } = NavigationServices;

/**
 * Looks at the current route only; a copy of the screen further down the stack does not count.
 */
const isOpen = (screen: RouteName) => getCurrentRoute()?.name === screen;

/** Replaces the screen if it is already on top, instead of stacking a second copy. */
const openOnce: OpenScreen = (...args) => (isOpen(args[0]) ? replace : navigate)(...args);

const refreshProfile = () => store.dispatch(ProfileRequestAction());

const askForRating = () => store.dispatch(RatingGetUnrateProductSoldToBuyerAction());

/**
 * Requests the profile before opening the screen, so that its data is on the way when the result
 * shows.
 */
const openIdResult = (screen: 'VerifyIdSuccess' | 'RejectVerifyID') => () => {
  refreshProfile();
  navigate(screen);
};

function openSellingList(): void {
  refreshSellingLists();
  navigate('CarouselTab', { screen: 'MySellingList' });
}

/**
 * The ids stay strings here: '9' reaches the screen as '9', unlike in the notification list, where
 * they are numbers.
 */
const openThread = (id?: string, more?: { commentId?: string }) => navigate('ThreadDetail', { id, ...more });

/** Handlers for a tapped notification, by action. */
const openedHandlers = {
  ...commonOpeners,
  VERIFY_ID_APPROVED: openIdResult('VerifyIdSuccess'),
  VERIFY_ID_REJECTED: openIdResult('RejectVerifyID'),
  VERIFY_PHONE_APPROVED: openProfileTab,

  CHAT: openChat,
  PRODUCT_SUPPORT_CONVERSATION: ({ conversationId, productId }) =>
    navigate('NoReplyConversation', { conversationId, productId }),

  CHOOSE_BUYER: withItem(productId => openOnce('MySellingMarkAsSold', { productId })),
  // Both ids must be usable: '42' and '5' become 42 and 5, while a missing `userId` becomes 0 and
  // nothing opens.
  YOUR_PRODUCT_SOLD: ({ conversationId, userId, fullname, avatar }) => {
    const buyer = { id: toId(conversationId), userId: toId(userId), fullname, avatar };
    if (buyer.id && buyer.userId) {
      openOnce('SellerRatingBuyer', { infoBuyerSelected: buyer, ratingType: 'SELLER_RATING_BUYER' });
    }
  },
  // Opens no screen itself. An item's screen that is on top is told to reload, whichever item it
  // shows, and the request for unrated purchases goes out in either case.
  PRODUCT_SOLD_TO_YOU: () => {
    if (isOpen('ProductDetail')) {
      emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
    }
    askForRating();
  },

  YOUR_PRODUCT_APPROVED: openSellingList,
  YOUR_PRODUCT_REJECTED: openSellingList,
  SEARCH_PRODUCT: ({ text }) => navigate('SearchResults', { keySearch: text }),

  NEW_COMMENT_FORUM: ({ forumId }) => openThread(forumId),
  FORUM_THREAD: ({ threadId }) => openThread(threadId),
  FORUM_THREAD_COMMENT: ({ threadId, commentId }) => openThread(threadId, { commentId }),
  FORUM_GROUP: ({ groupId }) => {
    // `toId` serves only as a check that rejects '0' and 'abc'; the screen gets the original
    // string.
    if (groupId && toId(groupId)) {
      navigate('GroupDetail', { groupId });
    }
  },
} satisfies Partial<Record<PushActionCode, PushHandler>>;

/** Handlers for a message received in the foreground, by action. */
const receivedHandlers = {
  // A chat message that arrives does not open the chat, it only announces that the inbox has
  // changed.
  CHAT: () => emitter.emit(AppEvents.INBOX_CHANGED),
  RESPONSE_FEEDBACK: () => store.dispatch(FeedbackUnreadNumberRequestAction()),
  VERIFY_ID_APPROVED: openedHandlers.VERIFY_ID_APPROVED,
  VERIFY_ID_REJECTED: openedHandlers.VERIFY_ID_REJECTED,
  VERIFY_PHONE_APPROVED: refreshProfile,
  VERIFY_PHONE_REJECTED: refreshProfile,
  YOUR_PRODUCT_APPROVED: refreshSellingLists,
  YOUR_PRODUCT_REJECTED: refreshSellingLists,
  PRODUCT_SOLD_TO_YOU: askForRating,
} satisfies Partial<Record<PushActionCode, PushHandler>>;

/**
 * Shared by both tables. A missing action becomes an empty string, which neither table has as a
 * key, so nothing runs.
 */
function runHandler(handlers: Partial<Record<PushActionCode, PushHandler>>, data: PushMessageData): void {
  // The action is untrusted and could name an inherited property such as "constructor".
  if (Object.hasOwn(handlers, data.action ?? '')) {
    handlers[data.action as PushActionCode]?.(data);
  }
}

function routePushMessage(data: PushMessageData): void {
  // Not awaited, so the handler runs without waiting for the browser to close.
  void closeInAppBrowser();
  runHandler(openedHandlers, data);
}

/** Routes the notification that launched the app. */
export function getInitialNotificationHandle(message?: PushMessage): void {
  // Both a message id and data are required; with either one missing, the app starts as usual.
  if (message?.messageId && message.data) {
    routePushMessage(message.data);
  }
}

/** Routes a tapped notification, unless a rating screen is open. Android may pass only the data block. */
export function onNotificationOpenedHandle(message?: PushMessage | PushMessageData): void {
  // Leaves before the event is logged, so an ignored tap does not count as opened.
  if (store.getState().SellerRatingBuyerState.isRating || !message) {
    return;
  }
  // The default applies only when the message has no `data` field. On Android the argument itself
  // is then taken as the data; elsewhere `data` stays undefined and nothing is routed.
  const { data = Platform.OS === 'android' ? (message as PushMessageData) : undefined } = message as PushMessage;
  // Logged before routing, and also for actions without a handler.
  logEvent({ name: 'notification_opened', params: data?.action ? { action_type: data.action } : undefined });
  if (data) {
    routePushMessage(data);
  }
}

/** Refreshes the data affected by a message received in the foreground. */
export function onReceivedMessageHandle({ data }: PushMessage): void {
  // A message without data has no action to look up.
  if (data) {
    runHandler(receivedHandlers, data);
  }
}
