import type { NamedOption } from '@/models/AppendInfo';
import type { BiddingInfo } from '@/models/BiddingInfo';
import type { FeedRecord } from '@/models/FeedBlock';
import type { VoteValue } from '@/models/ForumThread';
import type { ProductStatus } from '@/models/ProductStatus';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { SellingType } from '@/models/SellingType';

/** Ids from a link or a push message are strings. */
export type Id = number | string;

export interface WithProductId {
  productId: Id;
}

export interface Page {
  offset: number;
  limit: number;
}

/** The viewer's coordinates; omitted while no district is known. */
export interface Position {
  lat?: number;
  lng?: number;
}

export type Single<Data> = ResponseEnvelope<Data>;
export type Listing<Item, Data = unknown> = ResponseEnvelope<Data, Item>;
export type FeedResponse = Listing<FeedRecord>;

export interface SearchRequest extends Page, Position {
  search?: string;
  shipId?: number;
  order?: string;
  negotiable?: boolean;
  fromPrice?: number;
  toPrice?: number;
  fromKm?: number;
  toKm?: number;
  catId?: number;
  appendInfo?: Record<string, unknown>;
  /** The advertisement that opened the search. */
  adId?: number;
  atDate?: string;
}

export interface NextAudioQuery extends Position {
  audio: true;
  /** In km. */
  distance?: number;
  /** The current item; the response is the one after it. */
  productId?: Id;
}

export interface CommentsQuery extends Page {
  productId?: Id;
  commentId?: Id;
  loadType?: 'OLDER';
}

export interface VoteState {
  vote?: VoteValue | null;
  votes?: number;
}

/** A maximum bid, or a quick bid from the price that the bidder saw. */
export type BidRequest = WithProductId & ({ bidPrice: number } | { currentPrice: number });

/** The auction's new state, either at the top level or under `biddingInfo`. */
export type BidResponse = BiddingInfo & { biddingInfo?: BiddingInfo };

export interface SellingRecord {
  id: number;
  thumbImage?: string;
  productName?: string;
  price?: number;
  statusId: ProductStatus;
  views?: number;
  chatCount?: number;
  areaText?: string;
  sellingType?: SellingType;
  negotiable?: boolean;
  rejectedReason?: string;
}

/** An item whose boost is running. */
export interface BoostedItem {
  productName?: string;
  price?: number;
  thumbImage?: string;
}

export interface BoostsLeft {
  numberOfBoost?: number;
}

export interface BoostStatistic {
  chart: { xAsix: string; impressions: number }[];
  totalImpression: number;
  paidImpression: number;
  isBoosting?: boolean;
}

export interface ProductCondition extends NamedOption {
  desc: string;
}

export interface NearbySeller {
  userId: number;
  avatar?: string;
  fullname?: string;
  rating?: number | string;
  numberOfRating?: number;
  saleNumber?: number;
  buyNumber?: number;
  soldNumber?: number;
  thumbs?: string[];
  /** In km. */
  distance?: number;
}
