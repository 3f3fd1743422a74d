/** The state of an auction, as items, answers and live updates carry it; an update may bring any part of it. */
export interface BiddingInfo {
  productId?: number;
  /** "EBAY" is the auction by highest price; every other value goes up by steps. */
  auctionType?: string;
  isJoined?: boolean;
  isWatched?: boolean;
  startAt?: string;
  endAt?: string;
  startPrice?: number;
  currentPrice?: number;
  stepPrice?: number;
  floorPrice?: number;
  buynowPrice?: number;
  isMet?: boolean;
  bidNumber?: number;
  winnerId?: number | string;
  winnerFullname?: string;
  winnerAvatar?: string;
  memberAvatars?: string[];
  commentNumber?: number;
  forumId?: number;
  orderId?: number | string;
  paid?: boolean;
  isGuaranteedByMorvani?: boolean;
}
