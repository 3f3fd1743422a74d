/** An item sold to somebody who chatted about it. A sale outside the app leaves no record. */
export interface Sale {
  conversationId: number;
  itemId: number;
  sellerId: number;
  buyerId: number;
}

declare module '../../core/db' {
  interface Db {
    /** Oldest first. */
    sales: Sale[];
  }
}
