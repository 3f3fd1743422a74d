import type { AppendInfo } from '@/models/AppendInfo';
import type { ProductStatus } from '@/models/ProductStatus';
import type { PromotionPayload, PromotionPopup } from '@/models/Promotion';
import type { SellingType } from '@/models/SellingType';
import type { SocialService } from '@/models/SocialLoginRequest';
import type { AccountType } from '@/models/UserProfile';

import { version } from '../../package.json';
import { type AppConfig, appConfig } from '../features/content/appConfig';
import { type ContentBlockKey, contentBlocks } from '../features/content/contentBlocks';
import { events } from '../features/promotions/samples';
import { sampleSounds } from '../features/uploads/tunes';

import { neighbourhood } from './neighbourhood';

export interface District {
  id: number;
  shortName: string;
  city: string;
  lat: number;
  lng: number;
  radius: number;
  isOpened: boolean;
}

export interface SavedDistrict {
  districtId: number;
  aliasName: string;
  radius: number;
  isVerified: boolean;
  isCurrent: boolean;
}

export interface Person {
  id: number;
  accountType: AccountType;
  username: string;
  fullname: string;
  phoneNumber?: string;
  email?: string;
  password?: string;
  /** Name of a stored picture. */
  avatar?: string;
  intro?: string;
  /** Buyers may see the phone number. */
  publishPhoneNumber?: boolean;
  permanentAddress?: string;
  personalTaxCode?: string;
  joinedAt: Date;
  /** Where the person lives; the sample items lie around it. */
  homeDistrictId?: number;
  districts: SavedDistrict[];
  /** The promotion that the person doesn't get again. */
  closedPromotionId?: number;
  /** The top-level categories that the person wants on the home page. */
  likeCateIds?: number[];
  /** Who the person is at the social services. */
  socialIds?: Partial<Record<SocialService, string>>;
  /** The installation that a guest account belongs to. */
  deviceId?: string;
}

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
  /** The highest last. */
  bids: Bid[];
}

/** What somebody would pay for an item. */
export interface Offer {
  id: number;
  itemId: number;
  personId: number;
  price: number;
  createdAt: Date;
}

export interface Follow {
  followerId: number;
  followedId: number;
}

/** What one side of a sale says about the other. */
export interface Rating {
  id: number;
  /** Absent when the item is long gone. */
  itemId?: number;
  raterBought: boolean;
  raterId: number;
  ratedId: number;
  /** 1 to 5. */
  stars: number;
  message?: string;
  createdAt: Date;
}

/** A group of the neighbourhood's community. */
export interface Group {
  id: number;
  title: string;
  /** Name of a stored picture. */
  cover: string;
  memberIds: number[];
  createdAt: Date;
}

/** A post in the community. */
export interface Thread {
  id: number;
  authorId: number;
  groupId?: number;
  /** The operator's answer to what many ask. */
  isFaq?: boolean;
  description: string;
  imageNames: string[];
  followedBy: number[];
  likedBy: number[];
  createdAt: Date;
}

export interface Advertisement {
  id: number;
  name: string;
  /** As large as an item's tile, or as wide as two. */
  layoutFormat: '1:1' | '1:2';
  picture: string;
  /** What it leads to: one category opens the search, several have a page of their own. */
  categoryIds: number[];
  toPrice?: number;
}

/** A banner above a category's items; without a category, on the home screen. */
export interface PromotionEvent {
  id: number;
  picture: string;
  payload?: PromotionPayload;
  categoryId?: number;
}

/** The popup that everybody gets until he has closed it. */
export interface Promotion extends Omit<PromotionPopup, 'background'> {
  id: number;
  picture?: string;
}

export interface Sound {
  type: string;
  bytes: Buffer;
}

export interface RemoteConfig {
  minimumVersion: string;
  maintenance: { maintaining: boolean; title: string; message: string };
}

export interface Conversation {
  id: number;
  memberIds: number[];
  /** Who hasn't read its last message. */
  unreadBy?: number[];
}

export interface Notification {
  id: number;
  /** Who gets it. */
  personId: number;
  typeName: 'NEW_FOLLOWER';
  data: { followerId: number };
  /** The list was opened since, which takes it off the bell. */
  isSeen?: boolean;
}

/** A code on its way to a phone number or an e-mail address; the latest one counts. */
export interface OneTimeCode {
  to: string;
  code: string;
  validUntil: number;
  /** Set once the code was entered; until then nobody has shown that the address is his. */
  proof?: string;
}

/** What the sample data fills. */
export interface Neighbourhood {
  districts: District[];
  people: Person[];
  categories: Category[];
  items: Item[];
  likes: Like[];
  auctions: Auction[];
  offers: Offer[];
  follows: Follow[];
  ratings: Rating[];
  groups: Group[];
  threads: Thread[];
  advertisements: Advertisement[];
  conversations: Conversation[];
  notifications: Notification[];
}

/** Everything the local backend knows; each feature adds its own typed records. Derived figures are computed. */
export interface Db extends Neighbourhood {
  /** Whose each session token is; a person may hold several. */
  tokens: Map<string, Person>;
  /** The session in which each phone last told its push token. */
  pushTokens: Map<string, string>;
  codes: OneTimeCode[];
  /** Recordings by name. */
  sounds: Map<string, Sound>;
  contentBlocks: Partial<Record<ContentBlockKey, unknown>>;
  /** Blocks that a person has confirmed and doesn't get again. */
  confirmedBlocks: { personId: number; key: string }[];
  events: PromotionEvent[];
  promotion?: Promotion;
  appConfig: AppConfig;
  remoteConfig: RemoteConfig;
  /** The app's latest version in the store. */
  storeVersion: string;
}

export const createDb = (now = new Date()): Db => ({
  ...neighbourhood(now),
  tokens: new Map(),
  pushTokens: new Map(),
  codes: [],
  sounds: sampleSounds(),
  contentBlocks: contentBlocks(),
  confirmedBlocks: [],
  events: events(),
  appConfig: appConfig(),
  remoteConfig: { minimumVersion: '0.1.0', maintenance: { maintaining: false, title: '', message: '' } },
  storeVersion: version,
});
