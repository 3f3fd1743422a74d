import type { AppendInfo } from '@/models/AppendInfo';
import type { ProductStatus } from '@/models/ProductStatus';
import type { SellingType } from '@/models/SellingType';

export interface Category {
  id: number;
  name: string;
  /** Name of a stored image. */
  image: string;
  subCates?: Category[];
}

export interface ItemPicture {
  /** Name of a stored image. */
  imageName: string;
  /** Taken with the in-app camera, so it is unedited. */
  takenByMorvani: boolean;
}

export interface Item {
  id: number;
  sellerId: number;
  name: string;
  description: string;
  /** In dong; an auction's current price follows from its bids. */
  price: number;
  /** The price when new. */
  regularPrice?: number;
  categoryId: number;
  /** Condition, shipping and category-specific attributes, as the app sends them. */
  appendInfo: Omit<AppendInfo, 'subCate'>;
  /** The first one is the cover. */
  pictures: ItemPicture[];
  /** The seller's recording: a URL, or the path of a sample. */
  audioUrl?: string;
  sellingType: SellingType;
  statusId: ProductStatus;
  /** Why the moderator rejected it. */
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

/** A user's favourite item; stored oldest first. */
export interface Like {
  personId: number;
  itemId: number;
}

declare module '../../core/db' {
  interface Db {
    categories: Category[];
    items: Item[];
    /** Kept because conversations still show them, and so that their ids aren't given out again. */
    deletedItems: Item[];
    likes: Like[];
  }
}
