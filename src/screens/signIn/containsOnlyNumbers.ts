/**
 * Whether people mean a phone number: one stands somewhere in the text, and the text is no e-mail address. Anything else
 * is taken for an address.
 */
export const containsOnlyNumbers = (text?: string): boolean =>
  !!text && !text.includes('@') && /(\+84\d|84|0[35789])+\d{8}\b/.test(text);

/** The field that carries what somebody signs in with. */
export const toContact = (identifier: string) =>
  containsOnlyNumbers(identifier) ? { phoneNumber: identifier } : { email: identifier };
