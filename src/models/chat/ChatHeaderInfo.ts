import type { SellingType } from '../SellingType';

/** Any other value is an ordinary open conversation. */
export type ConversationStatus = 'LOCK' | 'ASKING_TO_UNLOCK' | 'REOPEN';

export interface ChatHeaderInfo {
  conversationStatus?: ConversationStatus | (string & {});
  /** The other user has blocked the signed-in user. */
  isBlocked?: boolean;
  canNotification?: boolean;
  opponentInfo?: {
    id?: number;
    fullname?: string;
    avatar?: string;
    rating?: number;
    numberOfRating?: number;
    /** Only once it is shared. */
    phoneNumber?: string;
    /** The signed-in user has blocked this user. */
    isBlocked?: boolean;
  };
  productInfo?: {
    id?: number;
    productName?: string;
    imageName?: string;
    price?: number;
    sellingType?: SellingType;
    statusId?: number;
    sellerId?: number;
    negotiable?: boolean;
  };
  orderInfo?: {
    id?: number;
    result?: string;
    statusTitle?: string;
    /** The buyer has yet to pay. */
    payNow?: boolean;
  };
}
