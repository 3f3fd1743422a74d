/** Whether the text contains a phone number and has no "@". Anything else is treated as an email address. */
export const containsOnlyNumbers = (text?: string): boolean =>
  !!text && !text.includes('@') && /(\+84\d|84|0[35789])+\d{8}\b/.test(text);

/** Puts the identifier in the matching request field. */
export const toContact = (identifier: string) =>
  containsOnlyNumbers(identifier) ? { phoneNumber: identifier } : { email: identifier };
