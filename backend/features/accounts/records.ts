import type { SocialService } from '@/models/SocialLoginRequest';
import type { AccountType } from '@/models/UserProfile';

/** A code on its way to a phone number or an e-mail address; the latest one counts. */
export interface OneTimeCode {
  to: string;
  code: string;
  validUntil: number;
  /** Set once the code was entered; until then nobody has shown that the address is his. */
  proof?: string;
}

declare module '../../core/db' {
  interface Db {
    codes: OneTimeCode[];
  }

  interface Person {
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
    /** The person's id at each social service. */
    socialIds?: Partial<Record<SocialService, string>>;
    /** The installation that a guest account belongs to. */
    deviceId?: string;
  }
}
