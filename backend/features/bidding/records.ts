export interface Bid {
  id: number;
  personId: number;
  price: number;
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
  /** In ascending order of price. */
  bids: Bid[];
}

declare module '../../core/db' {
  interface Db {
    auctions: Auction[];
  }
}
