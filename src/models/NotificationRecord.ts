/** What an entry of the notification list is about. */
export type NotificationTypeName =
  | 'NEW_FOLLOWER'
  | 'NEW_FOLLOWER_PRODUCT'
  | 'ASK_PROOF'
  | 'RECEIVE_NEW_OFFER'
  | 'CHOOSE_BUYER'
  | 'PRODUCT_SOLD_TO_YOU'
  | 'YOUR_PRODUCT_SOLD'
  | 'YOUR_PRODUCT_REJECTED'
  | 'YOUR_PRODUCT_APPROVED'
  | 'VERIFY_ID'
  | 'VERIFY_ID_REJECTED'
  | 'VERIFY_PHONE_APPROVED'
  | 'RESPONSE_FEEDBACK'
  | 'YOUR_PRODUCT_RESONABLE'
  | 'YOUR_PRODUCT_OVERPRICED'
  | 'NEW_COMMENT_FOR_PRODUCT'
  | 'NEW_REPLY_YOUR_COMMENT'
  | 'NEW_PRODUCT_AROUND'
  | 'SEARCH_PRODUCT'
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
  | 'CREATE_GREETING_CARD'
  | 'PRODUCT_COMMENT'
  | 'RECEIVE_RATING'
  | 'ADMIN_PUSH_NOTIFICATION';

/** Each kind of entry carries only the fields that it needs. */
export interface NotificationData {
  productId?: number;
  /** The item's picture. */
  thumbImage?: string;
  productName?: string;
  statusId?: number | string;
  /** Null on a sale that has no conversation left to open. */
  conversationId?: number | null;
  /** The other side of a sale. */
  userId?: number;
  fullname?: string;
  avatar?: string;
  /** A search keyword. */
  text?: string;
  forumId?: number;
  threadId?: number;
  commentId?: number;
  /** The comment that `commentId` replies to. */
  parentCommentId?: number;
  groupId?: number;
  /** The names of the item's category and condition. */
  cate?: string;
  condition?: string;
  followerId?: number;
  /** The user follows the follower back. */
  following?: boolean;
  /** The stars and badges of a rating received. */
  rating?: number;
  badge?: string[];
}

export interface NotificationRecord {
  id: number;
  typeName: NotificationTypeName;
  /** Markdown. */
  title?: string;
  createdAt: string;
  /** When the user opened the entry. */
  clickedAt?: string | null;
  imageLeft?: string;
  imageRight?: string;
  data: NotificationData;
}
