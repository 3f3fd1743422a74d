import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

/** Whether the text contains a phone number and has no "@". Anything else is treated as an email address. */
export const containsOnlyNumbers = (text?: string): boolean =>
  !!text && !text.includes('@') && /(\+84\d|84|0[35789])+\d{8}\b/.test(text);

/** Puts the identifier in the matching request field. */
export const toContact = (identifier: string) =>
  containsOnlyNumbers(identifier) ? { phoneNumber: identifier } : { email: identifier };

/** The phone number in the backend's format, or the e-mail address as typed. */
export function toIdentifier(text: string): string {
  // Phone numbers are often typed or pasted with spaces.
  const number = text.replace(/\s/g, '');
  return containsOnlyNumbers(number) ? convertVNPhoneNumber(number) : text;
}
