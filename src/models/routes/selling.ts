/*
 * Types the parameters of the routes for selling, boosting and rating; `MainTabbar` reuses those
 * of `CarouselTab` to choose its nested screen.
 */
import type { ListChatInProductDetailModel } from '@/models/products';
import type { RatingType, UnratedProduct } from '@/models/Rating';

export interface ProductForBoost {
  id?: number;
  thumbImage?: string;
  productName?: string;
  price?: number;
  statusId?: number;
}

export type SellingRoutes = {
  BoostSell: undefined;
  BuyerConfirm: UnratedProduct;
  CarouselTab: { screen: 'MySellingList' | 'MyPendingList' } | undefined;
  /**
   * The object is required but its product isn't, so `{}` is valid and the screen can't count on a
   * product.
   */
  ConfirmBoostAProduct: { productForBoost?: ProductForBoost };
  MyPendingList: undefined;
  MySellingList: undefined;
  MySellingMarkAsSold: { productId: number };
  SellerRatingBuyer: {
    /** The person being rated, buyer or seller; `id` is their conversation's. */
    infoBuyerSelected: ListChatInProductDetailModel;
    ratingType: RatingType;
    productId?: number;
    comeFrom?: 'BuyerConfirm';
  };
  TransactionSuccessful: { ratingType: RatingType };
  StatisticAProduct: { productForBoost?: ProductForBoost };
};
