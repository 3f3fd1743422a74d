/** Something that people want to buy. */
export interface WantedItem {
  id: number;
  /** A top-level category. */
  categoryId: number;
  title: string;
  description: string;
  price: number;
  imageName: string;
  buyerIds: number[];
}

declare module '../../core/db' {
  interface Db {
    wantedItems: WantedItem[];
  }
}
