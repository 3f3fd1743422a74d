/** A price that a buyer offers for an item. */
export interface Offer {
  id: number;
  itemId: number;
  personId: number;
  price: number;
  createdAt: Date;
}

/** Where a buyer wants an item delivered. It precedes an offer or a first bid. */
export interface Receipt {
  itemId: number;
  personId: number;
  buyerName: string;
  buyerAddress: string;
  buyerPhone: string;
  updatedAt: Date;
}

declare module '../../core/db' {
  interface Db {
    offers: Offer[];
    receipts: Receipt[];
  }
}
