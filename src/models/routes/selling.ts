export type SellingRoutes = {
  BoostSell: undefined;
  CarouselTab: { screen: 'MySellingList' | 'MyPendingList' } | undefined;
  MyPendingList: undefined;
  MySellingList: undefined;
  MySellingMarkAsSold: { productId: number };
  SellerRatingBuyer: {
    /** The person being rated, buyer or seller; `id` is their conversation's. */
    infoBuyerSelected: { id: number; userId: number; fullname?: string; avatar?: string };
    ratingType: 'SELLER_RATING_BUYER' | 'BUYER_RATING_SELLER';
    productId?: number;
    comeFrom?: 'BuyerConfirm';
  };
};
