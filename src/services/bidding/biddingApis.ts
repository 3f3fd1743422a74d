import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get } from '@/services/endpoint';

export interface HomeBiddingItem extends Pick<
  BiddingInfo,
  'currentPrice' | 'bidNumber' | 'winnerAvatar' | 'startAt' | 'endAt'
> {
  id?: number;
  productName?: string;
  imageName?: string;
  thumbImage?: string;
}

/** A few of the running auctions; `biddingNumber` counts them all. */
export type BiddingProductsResponse = ResponseEnvelope<{ biddingNumber?: number }, HomeBiddingItem>;

export const getBiddingProductsApi = get<BiddingProductsResponse>('/private/bidding/getBiddingProducts');
