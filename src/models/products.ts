import dayjs from 'dayjs';

import type { AppendInfo } from './AppendInfo';
import type { BiddingInfo } from './BiddingInfo';
import type { AdRecord, ProductFeedData } from './FeedBlock';
import type { VoteValue } from './ForumThread';
import type { ProductStatus } from './ProductStatus';
import type { SellingType } from './SellingType';

export interface ContentProductDetailModel {
  id: number;
  productName?: string;
  price?: number;
  sellingType?: SellingType;
  statusId?: ProductStatus;
  /** Short notices; text between double asterisks is emphasized. */
  statusMessages?: string[];
  rejectedInfo?: string;
  description?: string;
  appendInfo?: AppendInfo;
  categoryName?: string;
  conditionName?: string;
  thumbImage?: string;
  audioUrl?: string;
  createdAt?: string;
  /** In km from the viewer's district. */
  distance?: number;
  areaText?: string;
  views?: number;
  chatCount?: number;
  favouriteCount?: number;
  isLiked?: boolean;
  votes?: number;
  /** "UP", "DOWN", or anything else for none. */
  vote?: VoteValue | null;
  hideMakeAnOffer?: boolean;
  allowPublicOffer?: boolean;
  isBoosting?: boolean;
  isBlocked?: boolean;
  blockedByOther?: boolean;
  dynamicLink?: string;
  biddingInfo?: BiddingInfo;
  publicOfferInfo?: { offerNumber?: number; offerPrice?: number };
  /** The chat between the auction's winner and the seller. */
  conversationId?: number;
  /** Set by the app once a request for actual photos has been answered. */
  proofAsked?: boolean;
}

export interface SellerProductDetailModel {
  id: number;
  fullname?: string;
  avatar?: string;
  /** Only if the seller has made it public. */
  phoneNumber?: string;
  rating?: number;
  numberOfRating?: number;
  numberOfFollowers?: number | string;
  /** "1" or "0". */
  youFollowedThisUser?: string;
  lastOnline?: string;
}

export interface ImageProductDetailModel {
  id: number;
  imageName?: string;
  /** Used for images without an `imageName`. */
  imageUrl?: string;
  thumbImageUrl?: string;
  /** Shot with the app's own camera: an actual photo of the item. */
  takenByMorvani?: boolean;
}

export interface ProductDetailModel {
  product: ContentProductDetailModel;
  seller: SellerProductDetailModel;
  images: ImageProductDetailModel[];
}

export interface ListBadgeSellerRatingBuyerModel {
  id: number;
  name: string;
  imgNormal: string;
  imgSelected: string;
}

/** The other party to a sale. */
export interface ListChatInProductDetailModel {
  /** The id of the conversation about the item. */
  id: number;
  userId: number;
  fullname?: string;
  avatar?: string;
}

type UntypedRecord = Record<string, unknown>;
/** @unused No screen reads these records. */
export type {
  UntypedRecord as AddressPostProductModel,
  UntypedRecord as CheckOTPFromMailModel,
  UntypedRecord as HistorySearchKeyModel,
  UntypedRecord as InfoRejectVerifyID,
  UntypedRecord as ListProductsBySellerModel,
  UntypedRecord as ListProductsSimillarModel,
  UntypedRecord as LocationModel,
  UntypedRecord as SearchKeyModel,
  UntypedRecord as TotalSellingProductsModel,
};

/** Every field that a model below may hold. */
interface ModelFields extends Omit<ProductFeedData, 'statusId'>, Omit<AdRecord, 'type'> {
  type: 'ADS' | 'NORMAL';
  extractId: string;
  isSold: boolean;
  statusId: ProductStatus;
  statusName: string;
  chatCount: number;
  negotiable: boolean;
  rejectedReason: string;
  regularPrice: number;
  interactions: number;
  title: string;
  productId: number;
  latestMessage: string;
  productImage: string;
  sellerAvatar: string;
  sellerFullname: string;
  updatedAt: string;
  numberOfUnreadMessages: number;
  canNotification: boolean;
  conversationId: number;
  toggleMuting: boolean;
  deleting: boolean;
}

/** Creates a class whose constructor copies only the given fields from a record. */
export const modelOf = <Name extends keyof ModelFields>(...names: Name[]) =>
  class {
    constructor(record: object = {}) {
      Object.assign(this, Object.fromEntries(Object.entries(record).filter(([name]) => names.includes(name as Name))));
    }
  } as new (record?: object) => Partial<Pick<ModelFields, Name>>;

/** A row of the seller's own listings. */
export class MySellingListModel extends modelOf(
  'id',
  'thumbImage',
  'productName',
  'price',
  'statusId',
  'views',
  'chatCount',
  'areaText',
  'sellingType',
  'negotiable',
  'rejectedReason',
) {}

export class MyBuyingProductModel extends modelOf(
  'id',
  'title',
  'productId',
  'latestMessage',
  'productImage',
  'sellerAvatar',
  'updatedAt',
  'numberOfUnreadMessages',
  'price',
  'canNotification',
  'conversationId',
  'toggleMuting',
  'deleting',
  'sellerFullname',
) {
  get timeString() {
    const time = dayjs(this.updatedAt ?? null);
    return time.isValid() ? time.format('HH:mm') : undefined;
  }
}

export class SellingProductOfSellerModel extends modelOf(
  'id',
  'thumbImage',
  'productName',
  'regularPrice',
  'price',
  'statusId',
  'statusName',
  'interactions',
) {
  get Image() {
    return { source: { uri: this.thumbImage ?? '' } };
  }
}

/** The backend may send null for the seller, the photos or one photo. */
export const completeDetail = ({ product, seller, images }: ProductDetailModel): ProductDetailModel => ({
  product,
  seller: seller ?? {},
  images: images?.filter(Boolean) ?? [],
});

export interface ShareableProduct {
  id: number;
  imageName?: string;
  productName?: string;
  price?: number;
  conditionName?: string;
  localeName?: string;
  views?: number;
}
