import type { ProductFilter } from './ProductFilter';
import type { ProductStatus } from './ProductStatus';
import type { ResponseEnvelope } from './ResponseEnvelope';
import type { SellingType } from './SellingType';

/** An item of a list, as the backend sends it. */
export interface ProductRecord {
  type?: undefined;
  id: number;
  productName?: string;
  price?: number;
  /** In km. */
  distance?: number;
  conditionName?: string;
  /** The name of a stored image. */
  imageName?: string;
  discountText?: string;
  sellingType?: SellingType;
  views?: number;
  customInfo?: string[];
  audioUrl?: string;
  areaText?: string;
  statusId?: ProductStatus;
}

/** An advertisement; "1:1" is as large as an item's tile, "1:2" as wide as two. */
export interface AdRecord {
  type: 'ADS';
  id: number;
  layoutFormat?: '1:1' | '1:2';
  /** "PICK_ADS" leads to a group of items. */
  adType?: string;
  adId?: number;
  advertisingName?: string;
  dynamicLink?: string;
  /** Search conditions. */
  payload2?: ProductFilter;
  thumbImage?: string;
}

export const COMMUNITY_CARD_TYPES = [
  'THREAD_COMMENT',
  'THREAD_NEW',
  'THREAD_CREATE',
  'EVENT',
  'GROUP_BEST',
  'NEIGHBOR',
  'THREAD_ADMIN',
  'THREAD_BEST',
  'THREAD_LIKE',
] as const;

export type CommunityCardType = (typeof COMMUNITY_CARD_TYPES)[number];

export interface CommunityCardRecord {
  type: CommunityCardType;
  data: { id: number; [field: string]: unknown };
}

export type FeedRecord = ProductRecord | AdRecord | CommunityCardRecord;

/** What an item's card shows. */
export interface ProductFeedData {
  id: number;
  productName?: string;
  price?: number;
  priceDisplay?: string;
  distanceDisplay?: string;
  conditionName?: string;
  thumbImage?: string;
  discountText?: string;
  sellingType?: SellingType;
  views?: number;
  attributes?: string[];
  audioUrl?: string;
  areaText?: string;
  statusId?: ProductStatus;
}

/** One entry of a page; items are those without a `type`. */
export type FeedEntry = { extractId: string } & (
  { type?: undefined; data: ProductFeedData } | { type: 'ADS'; data: AdRecord } | CommunityCardRecord
);

/** One row of a list: one or two entries side by side. */
export interface FeedBlock {
  id: string;
  items: FeedEntry[];
  breakLayout?: { layout: '1_ANY' | '2_HORIZONTAL'; type: 'ADS' | 'SHORTCUT' };
  /** 1 if the row's entry is unpaired; the next page then pairs it. */
  lostItems?: number;
}

/** A page of a list, laid out. */
export type FeedPage<Data = unknown> = ResponseEnvelope<Data, FeedBlock>;
