/*
 * Declares the auction endpoints and the shapes of their requests and rows. The home, listing and
 * cart rows pick shared fields from `BiddingInfo`, so a change of type there reaches all three.
 * The listing, the cart and the history are read in pages by `limit` and `offset`, while the
 * `From` variants take an optional `atDate` and no paging.
 */
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/**
 * Unlike in `AuctionRow`, the `id` is optional here, so a reader must cope with a row that has
 * none.
 */
export interface HomeBiddingItem extends Pick<
  BiddingInfo,
  'currentPrice' | 'bidNumber' | 'winnerAvatar' | 'startAt' | 'endAt'
> {
  id?: number;
  productName?: string;
  imageName?: string;
  /**
   * `getBiddingProductsService` fills this in from `imageName`; a row without a name keeps the
   * value it came with.
   */
  thumbImage?: string;
}

/** A few of the running auctions; `biddingNumber` counts them all. */
export type BiddingProductsResponse = ResponseEnvelope<{ biddingNumber?: number }, HomeBiddingItem>;

export const getBiddingProductsApi = get<BiddingProductsResponse>('/private/bidding/getBiddingProducts');

interface Paging {
  limit: number;
  offset: number;
}

/**
 * What a listing row and a cart row have in common. A field added here has to be present, or
 * optional, in both answers.
 */
interface AuctionRow extends Pick<
  BiddingInfo,
  'currentPrice' | 'bidNumber' | 'startAt' | 'endAt' | 'isMet' | 'winnerId' | 'winnerAvatar'
> {
  id: number;
  productName?: string;
  imageName?: string;
}

export interface BiddingListingItem extends AuctionRow, Pick<BiddingInfo, 'isJoined'> {
  sellerId?: number;
}

/** One of the user's own auctions. */
export interface BiddingCartItem extends AuctionRow, Pick<BiddingInfo, 'isWatched' | 'winnerFullname'> {
  /** Used when there is no `imageName`. */
  thumbImage?: string;
  updatedAt?: string;
  /** The winner's conversation with the seller. */
  conversationId?: number;
  /** "SUCCESS" means paid. */
  order?: { purchase?: { result?: string } };
}

export interface BiddingHistoryItem {
  id: number;
  avatar?: string;
  fullname?: string;
  offerPrice?: number;
  createdAt?: string;
}

/**
 * All four fields are required. The phone number is a plain string to the compiler, so the caller
 * has to convert it before the call.
 */
export interface ReceiptRequest {
  productId: number;
  buyerName: string;
  buyerAddress: string;
  /** In its "+84" form. */
  buyerPhone: string;
}

export const getBiddingListingApi = get<ResponseEnvelope<unknown, BiddingListingItem>, Paging>(
  '/private/bidding/getBiddingList',
);
/** The most recently changed come first. */
export const getMyBiddingListApi = get<ResponseEnvelope<unknown, BiddingCartItem>, Paging>(
  '/private/bidding/getBiddingCart',
);
/**
 * The request has no `limit`, so the caller can't bound the number of rows it gets back.
 */
export const getBiddingCartFromApi = get<ResponseEnvelope<unknown, BiddingCartItem>, { atDate?: string }>(
  '/private/bidding/getBiddingCartFrom',
);
export const getBiddingCartNumberApi = get<ResponseEnvelope<{ biddingCartNumber?: number }>>(
  '/private/bidding/getBiddingCartNumber',
);
/** Newest first; `maxBid` is the user's own highest bid. */
export const getBiddingHistoryListApi = get<
  ResponseEnvelope<{ maxBid?: number }, BiddingHistoryItem>,
  Paging & { productId: number; atDate?: string }
>('/private/bidding/getBiddingHistory');
/**
 * As with the cart, `atDate` may be left out, but the product has to be named.
 */
export const getBiddingHistoryListFromApi = get<
  ResponseEnvelope<unknown, BiddingHistoryItem>,
  { productId: number; atDate?: string }
>('/private/bidding/getBiddingHistoryFrom');
export const submitReceiptApi = post<ResponseEnvelope<{ biddingInfo?: BiddingInfo }>, ReceiptRequest>(
  '/private/bidding/submitInvoice',
);
