/** "EBAY" is a maximum-bid auction; any other value raises the price in fixed steps. */
export type AuctionType = 'EBAY' | (string & {});

/** An auction's state in items, responses and socket updates. An update may contain any subset of the fields. */
export interface BiddingInfo {
  productId?: number;
  auctionType?: AuctionType;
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
