/** How far somebody heard an item's pitch during one visit. */
export interface Listen {
  personId: number;
  itemId: number;
  seconds: number;
  isWhole: boolean;
}

declare module '../../core/db' {
  interface Db {
    listens: Listen[];
  }
}
