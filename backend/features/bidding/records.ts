export interface Bid {
  id: number;
  personId: number;
  price: number;
  /** In an "EBAY" auction, the secret limit up to which the backend bids for this person. */
  maxPrice?: number;
  createdAt: Date;
}

export interface Auction {
  itemId: number;
  /** By highest price ("EBAY") or by steps. */
  auctionType: 'EBAY' | 'STEP';
  startAt: Date;
  endAt: Date;
  startPrice: number;
  stepPrice: number;
  floorPrice: number;
  buynowPrice?: number;
  joinedBy: number[];
  watchedBy: number[];
  /** In ascending order of price; the last one leads. */
  bids: Bid[];
  /** When the result was announced, a moment after the end. */
  settledAt?: Date;
  /** The winner's conversation with the seller, which holds the order. */
  conversationId?: number;
}

declare module '../../core/db' {
  interface Db {
    auctions: Auction[];
  }
}
