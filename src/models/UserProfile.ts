export type AccountType = 'GUEST' | 'PHONE' | 'PHONE_DUSKLEAF' | 'EMAIL' | 'FACEBOOK' | 'GOOGLE' | 'APPLE' | 'ZALO';

/** Sent as a number or a numeric string. */
type Count = number | string;

/** The signed-in user as the backend describes them. */
export interface UserProfile {
  /** 0 until a profile has been loaded. */
  id: number;
  username?: string;
  fullname: string;
  phoneNumber?: string;
  /** The number that the account was registered with. */
  registerPhoneNumber?: string;
  /** Whether buyers see the phone number. */
  publishPhoneNumber?: boolean;
  email?: string;
  avatar?: string;
  dob?: string;
  permanentAddress?: string;
  personalTaxCode?: string;
  numberOfFollowers: Count;
  numberOfFollowing: Count;
  numberOfSelling?: Count;
  numberOfSold?: Count;
  rating?: Count;
  numberOfRating?: Count;
  /** In percent. */
  feedbackRate?: Count;
  accountType?: AccountType;
  verifyEmail: boolean;
  verifyAvatar: boolean;
  verifyPhoneNumber: boolean;
  verifyFacebook: boolean;
  /** Absent until identity papers have been sent. */
  verifyId?: 'PROCESSING' | 'VERIFIED' | 'REJECTED';
  /** For each store, whether the user has rated the app there or been asked to. */
  appRatingStatus?: { android: boolean; ios: boolean };
  totalOfUnreadMessage?: number;
  intro?: string;
  areaText?: string;
  joinedDate: string;
  genderId?: string;
  gender?: string;
}
