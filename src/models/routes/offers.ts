import type { BiddingInfo } from '../BiddingInfo';
import type { ReceiptInfo } from '../ReceiptInfo';

export type OfferRoutes = {
  BiddingConfirmInformation: {
    receiptInfo: ReceiptInfo;
    formStatusParam: 'EDIT' | 'REVIEW';
    comeFrom?: 'CHAT_SCREEN';
    /** Runs once the backend has accepted a receipt with a price. */
    /** Sends the offer, and resolves with the conversation to open, if any. */
    onFinishInvoiceForMakeOffer?: () => Promise<number | undefined>;
  };
  PlaceBidEbay: Pick<BiddingInfo, 'productId' | 'currentPrice' | 'stepPrice' | 'buynowPrice'> & {
    productName?: string;
    /** Runs once the screen has closed, unless by the system's back action. */
    callback?: (success: boolean, data?: { biddingInfo?: BiddingInfo }) => void;
  };
  BiddingHistory: { productId: number };
  BiddingListing: undefined;
  MyBiddingList: undefined;
  BiddingComments: { forumId?: number; ownderProductId?: number };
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
