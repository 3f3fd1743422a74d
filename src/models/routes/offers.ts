import type { ReceiptInfo } from '../ReceiptInfo';

export type OfferRoutes = {
  BiddingConfirmInformation: {
    receiptInfo: ReceiptInfo;
    formStatusParam: 'EDIT' | 'REVIEW';
    comeFrom?: 'CHAT_SCREEN';
    /** Runs once the backend has accepted a receipt with a price. */
    onFinishInvoiceForMakeOffer?: () => void;
  };
  BiddingHistory: { productId: number };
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
  DropPriceMoreInfo: undefined;
  MorvaniChatContentOffer: { productName: string; onOfferPress: (price: number) => void };
  MakeOffer: { productName: string; invoiceParams: { receiptInfo: ReceiptInfo; formStatusParam: 'EDIT' } };
};
