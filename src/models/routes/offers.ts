export type OfferRoutes = {
  BiddingListing: undefined;
  DropPrice: {
    product: {
      id: number;
      productName?: string;
      categoryName?: string;
      conditionName?: string;
      thumbImage?: string;
      shipId?: number;
    };
  };
};
