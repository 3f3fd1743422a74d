import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { DraftChoice } from '@/models/PostDraft';
import type { PushMessage } from '@/models/PushMessage';
import type { RouteId } from '@/models/routes/RouteId';

export const AppEvents = {
  HOME_TABBAR_ON_DUPLICATE_CLICK: 'HOME_TABBAR_ON_DUPLICATE_CLICK',
  COMMUNITY_TAB_ON_DUPLICATE_CLICK: 'COMMUNITY_TAB_ON_DUPLICATE_CLICK',
  HOMESCREEN_ON_SCREEN_FOCUS: 'HOMESCREEN_ON_SCREEN_FOCUS',
  HOMESCREEN_ON_NEWSFEED_REFRESH: 'HOMESCREEN_ON_NEWSFEED_REFRESH',
  HOMESCREEN_ON_HEART_BADGE_CHANGE: 'HOMESCREEN_ON_HEART_BADGE_CHANGE',
  HOME_START_SCROLL: 'HOME_START_SCROLL',
  MY_FAVOURITE_CATE_CHANGED: 'MY_FAVOURITE_CATE_CHANGED',
  FOLLOWING_PAGE_ON_PRODUCT_REFRESH: 'FOLLOWING_PAGE_ON_PRODUCT_REFRESH',
  PRODUCT_CHANGE_FOLLOW: 'PRODUCT_CHANGE_FOLLOW',
  PRODUCT_DETAIL_RELOAD: 'PRODUCT_DETAIL_RELOAD',
  PRODUCT_COMMENTS_CHANGED: 'PRODUCT_COMMENTS_CHANGED',
  PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST: 'PRODUCT_DETAIL_OPEN_FREEDOM_OFFER_LIST',
  REFRESH_DROP_PRICE_LIST: 'REFRESH_DROP_PRICE_LIST',
  UPDATE_IS_WATCHED_STATUS: 'UPDATE_IS_WATCHED_STATUS',
  BIDDING_SUBMIT_INVOICE_SUCCESS: 'BIDDING_SUBMIT_INVOICE_SUCCESS',
  VERIFY_PHONE_SUCCESS: 'VERIFY_PHONE_SUCCESS',
  TOPVOICE_NEED_RELOAD: 'TOPVOICE_NEED_RELOAD',
  SHOW_IN_APP_NOTIFICATION: 'SHOW_IN_APP_NOTIFICATION',
  UPDATE_NOTIFICATION_PERMISSION_STATUS: 'UPDATE_NOTIFICATION_PERMISSION_STATUS',
  SELLING_PRODUCT_REFRESH_LIST: 'SELLING_PRODUCT_REFRESH_LIST',
  PENDING_PRODUCT_REFRESH_LIST: 'PENDING_PRODUCT_REFRESH_LIST',
  WATCH_A_SEARCH_KEYWORD: 'WATCH_A_SEARCH_KEYWORD',
  UNWATCH_A_SEARCH_KEYWORD: 'UNWATCH_A_SEARCH_KEYWORD',
  RECEIVE_SOCKET_MESSAGE: 'RECEIVE_SOCKET_MESSAGE',
  /** A chat message has arrived, or may have been missed. */
  INBOX_CHANGED: 'INBOX_CHANGED',
  DRAFT_SENT: 'DRAFT_SENT',
  SAVE_THREAD_UPDATE: 'SAVE_THREAD_UPDATE',
  THREAD_CREATE: 'THREAD_CREATE',
  THREAD_UPDATE: 'THREAD_UPDATE',
  THREAD_DELETE: 'THREAD_DELETE',
  THREAD_DETAIL_RELOAD: 'THREAD_DETAIL_RELOAD',
  BLOCK_THREAD_LIST_NEED_RELOAD: 'BLOCK_THREAD_LIST_NEED_RELOAD',
  GROUP_CREATE: 'GROUP_CREATE',
  GROUP_UPDATE: 'GROUP_UPDATE',
  GROUP_DELETE: 'GROUP_DELETE',
  BLOCK_CHANGED: 'BLOCK_CHANGED',
  LOCALE_PROPOSE_SUCCESS: 'LOCALE_PROPOSE_SUCCESS',
  ANDROID_RELOAD_SCREEN: 'ANDROID_RELOAD_SCREEN',
  SESSION_RENEWED: 'SESSION_RENEWED',
  SIGN_IN_AGAIN: 'SIGN_IN_AGAIN',
  CONNECTION_RETURNED: 'CONNECTION_RETURNED',
  OFFER_POST_DRAFT: 'OFFER_POST_DRAFT',
  RETURN_TO_SENDING_FORM: 'RETURN_TO_SENDING_FORM',
} as const;

export type AppEvent = keyof typeof AppEvents;

export interface GroupChange {
  groupId: RouteId;
  /** Whether the user belongs to the group now. */
  isMember: boolean;
  /** Whether the group no longer exists. */
  isGone?: boolean;
}

/** The events that carry a payload; the others have none. */
export interface AppEventPayloads {
  /** The item's id. */
  PRODUCT_COMMENTS_CHANGED: number | string;
  /** The offer just made; a bare price is meant for every item. */
  REFRESH_DROP_PRICE_LIST: number | { productId: number; price: number };
  UPDATE_IS_WATCHED_STATUS: { id: number; isWatched: boolean };
  BIDDING_SUBMIT_INVOICE_SUCCESS: BiddingInfo & { productId: number };
  /** The phone number. */
  VERIFY_PHONE_SUCCESS: string;
  SHOW_IN_APP_NOTIFICATION: PushMessage;
  WATCH_A_SEARCH_KEYWORD: { keyword: string };
  UNWATCH_A_SEARCH_KEYWORD: { keyword: string };
  /** The outcome of sending a chat message; `id` is the server's. */
  RECEIVE_SOCKET_MESSAGE: { message: ChatMessage };
  /** What a field or a form has sent, and the response: see `useFieldRequest`. */
  DRAFT_SENT: { form: string; draft: unknown; result: unknown };
  /** The number of saved threads, which the backend may send as text. */
  SAVE_THREAD_UPDATE: number | string;
  GROUP_UPDATE: GroupChange;
  GROUP_DELETE: GroupChange;
  /** `isCertain` is false if the response was lost. */
  BLOCK_CHANGED: { isCertain: boolean };
  LOCALE_PROPOSE_SUCCESS: { id: number; inviteUrl: string };
  /** Called with what the seller chooses. */
  OFFER_POST_DRAFT: (choice: DraftChoice) => void;
  /** Called by the form that returns. */
  RETURN_TO_SENDING_FORM: () => void;
}

/** Events with a channel per record: the name is followed by the record's id. */
export type ChannelEvent = 'RECEIVE_SOCKET_MESSAGE';
