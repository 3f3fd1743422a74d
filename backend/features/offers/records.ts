/** A price that a buyer offers for an item. */
export interface Offer {
  id: number;
  itemId: number;
  personId: number;
  price: number;
  createdAt: Date;
}

declare module '../../core/db' {
  interface Db {
    offers: Offer[];
  }
}
