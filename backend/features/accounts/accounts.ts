/*
 * Decides which person a phone number or e-mail address belongs to. Requests and stored people go
 * through the same normalisation before they are compared, so spelling differences don't matter.
 * The password rule and the sign-in status are here too; nothing in these functions changes the
 * database.
 */
import type { Locale } from '@/models/Locale';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';

/** A phone number or an e-mail address. Some requests send either one as `phoneNumber`. */
export interface Contact {
  phoneNumber?: string;
  email?: string;
}

export const isEmail = (address: string) => address.includes('@');

/** Normalises the phone number or e-mail address for comparison. */
export function addressOf({ phoneNumber, email }: Contact): string {
  const address = String(phoneNumber || email || '').trim();
  return isEmail(address) ? address.toLowerCase() : convertVNPhoneNumber(address);
}

export function findPerson({ people }: Db, contact: Contact): Person | undefined {
  const address = addressOf(contact);
  // A person without a number or e-mail yields the same value as an empty contact, so without this
  // check such a request would find them.
  if (!address) {
    return undefined;
  }
  return people.find(
    person =>
      addressOf({ phoneNumber: signInNumberOf(person) }) === address || addressOf({ email: person.email }) === address,
  );
}

/**
 * The registered number wins over the profile's, so editing the latter doesn't change the sign-in.
 */
export const signInNumberOf = ({ registerPhoneNumber, phoneNumber }: Person) => registerPhoneNumber ?? phoneNumber;

export function checkPassword(password: unknown): asserts password is string {
  if (typeof password !== 'string' || password.length < 6 || password.length > 12) {
    throw new Refusal(400, 'Mật khẩu phải từ 6-12 ký tự');
  }
}

export interface UserStatus {
  locales: Locale[];
  likeCateIds: number[];
}

/** The user's saved districts and favourite categories, returned with every sign-in. */
export function statusOf({ districts }: Db, person: Person): UserStatus {
  const locales = person.districts.flatMap(({ districtId, ...saved }) => {
    const district = districts.find(({ id }) => id === districtId);
    // Skips saved districts that are no longer listed; saved fields override the district's own.
    return district ? [{ ...district, ...saved }] : [];
  });
  return { locales, likeCateIds: person.likeCateIds ?? [] };
}
