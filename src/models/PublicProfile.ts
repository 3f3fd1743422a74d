import type { UserProfile } from './UserProfile';

/** Sent as a number or a numeric string. */
type Count = number | string;

export interface EarnedBadge {
  imgSelected?: string;
  name?: string;
  count?: Count;
}

export interface TradingLocale {
  shortName?: string;
  /** How often the user has verified being there. */
  verifications?: number;
}

/** A user as others see them. */
export interface PublicProfile extends Partial<
  Pick<UserProfile, 'verifyId' | 'verifyEmail' | 'verifyFacebook' | 'verifyAvatar'>
> {
  id: number;
  fullname?: string;
  avatar?: string;
  rating?: Count;
  numberOfRating?: Count;
  /** Only the ratings with a text. */
  numberOfRatingMessage?: number;
  numberOfFollowers?: Count;
  /** By the signed-in user. */
  isFollowed?: boolean;
  /** In percent. */
  feedbackRate?: number;
  /** Display text; empty if unknown. */
  lastOnline?: string;
  numberOfSelling?: number;
  numberOfSold?: number;
  numberOfBuy?: number;
  badges?: EarnedBadge[];
  locales?: TradingLocale[];
}

/** A written rating. */
export interface RatingMessageItem {
  /** The rater's, so a list may hold it twice. */
  id: number;
  fullname?: string;
  avatar?: string;
  createdAt?: string;
  isBuyer?: boolean;
  message?: string;
}
