import type { AppendInfo } from '@/models/AppendInfo';
import type { ProductStatus } from '@/models/ProductStatus';
import type { SellingType } from '@/models/SellingType';

export interface Category {
  id: number;
  name: string;
  /** Name of a stored picture. */
  image: string;
  subCates?: Category[];
}

export interface ItemPicture {
  /** Of a stored picture. */
  imageName: string;
  /** Shot with the app's own camera: shows the item as it is. */
  takenByMorvani: boolean;
}

export interface Item {
  id: number;
  sellerId: number;
  name: string;
  description: string;
  /** In dong; an auction's current price follows from its bids. */
  price: number;
  /** What it cost new. */
  regularPrice?: number;
  categoryId: number;
  /** Condition, shipping and what else the category asks for, as the seller's app sends it. */
  appendInfo: Omit<AppendInfo, 'subCate'>;
  /** The cover first. */
  pictures: ItemPicture[];
  /** The seller's recording: a link, or the path of a sample. */
  audioUrl?: string;
  sellingType: SellingType;
  statusId: ProductStatus;
  /** Why the review turned it down. */
  rejectedReason?: string;
  negotiable: boolean;
  districtId: number;
  lat: number;
  lng: number;
  views: number;
  upvotedBy: number[];
  downvotedBy: number[];
  createdAt: Date;
}

/** Somebody's favourite; the latest last. */
export interface Like {
  personId: number;
  itemId: number;
}

declare module '../../core/db' {
  interface Db {
    categories: Category[];
    items: Item[];
    likes: Like[];
  }
}
