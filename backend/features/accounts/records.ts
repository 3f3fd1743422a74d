import type { SocialService } from '@/models/SocialLoginRequest';
import type { AccountType } from '@/models/UserProfile';

/** A code sent to a phone number or an e-mail address; only the latest one is valid. */
export interface OneTimeCode {
  to: string;
  code: string;
  validUntil: number;
  /** Set once the correct code has been entered. */
  verificationToken?: string;
}

declare module '../../core/db' {
  interface Db {
    codes: OneTimeCode[];
  }

  interface Person {
    accountType: AccountType;
    username: string;
    fullname: string;
    /** The contact number, and the one the account signs in with unless `registerPhoneNumber` is set. */
    phoneNumber?: string;
    /** The number the account signs in with once the contact number has been changed; empty if it has none. */
    registerPhoneNumber?: string;
    email?: string;
    password?: string;
    /** Name of a stored image. */
    avatar?: string;
    intro?: string;
    /** Buyers may see the phone number. */
    publishPhoneNumber?: boolean;
    /** The birthday, as YYYY-MM-DD. */
    dob?: string;
    /** Has proved to own a Facebook account. Those who sign in with Facebook need no proof. */
    verifiedFacebook?: boolean;
    permanentAddress?: string;
    personalTaxCode?: string;
    /** The user's id at each social sign-in provider. */
    socialIds?: Partial<Record<SocialService, string>>;
    /** The stores in which the user has agreed to rate the app. */
    ratedIn?: { APP_STORE?: boolean; GOOGLE_PLAY?: boolean };
    /** The installation that a guest account belongs to. */
    deviceId?: string;
  }
}
