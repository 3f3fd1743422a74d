/** Which side of a sale rates the other. */
export type RatingType = 'SELLER_RATING_BUYER' | 'BUYER_RATING_SELLER';

export interface RatingRequest {
  badges: number[];
  /** 1 to 5 stars. */
  rating: number;
  conversationId: number;
  toUserId: number;
  message: string;
}

/** A purchase that its buyer has neither rated nor denied. */
export interface UnratedProduct {
  conversationId: number;
  sellerUserId: number;
}

export interface SoldToBuyer {
  productName?: string;
  price?: number;
  regularPrice?: number;
  sellerName?: string;
  sellerAvatar?: string;
}

export interface BuyerConfirmDetailInfo extends SoldToBuyer {
  images?: { imageUrl: string }[];
}
