/**
 * Types a push message whose `action` tells the kinds apart, while its other data fields are
 * optional because no kind needs them all. `action` itself is a plain string, so the compiler
 * won't check it against these codes, and code that branches on it needs a default case.
 */
export type PushActionCode =
  | 'VERIFY_ID_APPROVED'
  | 'VERIFY_ID_REJECTED'
  | 'RECEIVE_NEW_OFFER'
  | 'CHAT'
  | 'CHOOSE_BUYER'
  | 'PRODUCT_SOLD_TO_YOU'
  | 'YOUR_PRODUCT_SOLD'
  | 'ASK_PROOF'
  | 'NEW_FOLLOWER_PRODUCT'
  | 'YOUR_PRODUCT_REJECTED'
  | 'YOUR_PRODUCT_APPROVED'
  | 'SEARCH_PRODUCT'
  | 'VERIFY_PHONE_APPROVED'
  | 'VERIFY_PHONE_REJECTED'
  | 'RESPONSE_FEEDBACK'
  | 'YOUR_PRODUCT_RESONABLE'
  | 'NEW_PRODUCT_AROUND'
  | 'WAITING_APPROVAL_PRODUCTS'
  | 'NEW_COMMENT_FORUM'
  | 'PRODUCT_SUPPORT_CONVERSATION'
  | 'NEW_COMMENT_BIDDING'
  | 'BIDDING_PRODUCT_DETAIL'
  | 'PUBLIC_OFFER_CONVERT'
  | 'BUYING_REQUEST_SCREEN'
  | 'BIDDING_LIST_SCREEN'
  | 'FORUM_GROUP'
  | 'FORUM_THREAD_COMMENT'
  | 'FORUM_THREAD'
  | 'PRODUCT_COMMENT';

/** A message from the push service. The fields of `data` depend on its action. */
export interface PushMessage {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: PushMessageData;
}

export interface PushMessageData {
  /** A `PushActionCode`, unless the backend is newer than the app. */
  action?: string;
  /**
   * Ids are text here but numbers in `NotificationData`. Convert them before a strict comparison,
   * since '12' === 12 is false.
   */
  conversationId?: string;
  productId?: string;
  userId?: string;
  fullname?: string;
  avatar?: string;
  statusId?: string;
  thumbImage?: string;
  productName?: string;
  text?: string;
  forumId?: string;
  groupId?: string;
  threadId?: string;
  commentId?: string;
  cate?: string;
  condition?: string;
  imageUrl?: string;
  /**
   * A title and body can come here as well as beside `data`, and both places are optional.
   */
  notification?: { title?: string; body?: string };
}
