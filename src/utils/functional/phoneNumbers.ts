/** A Vietnamese mobile number: the country code or a leading 0, a carrier code, seven digits. */
const PHONE_NUMBER_REGEX_VALIDATE =
  '^(8432|8433|8434|8435|8436|8437|8438|8439|8452|8456|8458|8459|8470|8476|8477|8478|8479|8481|8482|8483|8484|8485' +
  '|8486|8488|8489|8491|8492|8493|8494|8495|8496|8497|8498|8499|8490|8487|8472|032|033|034|035|036|037|038|039|052' +
  '|056|058|059|070|076|077|078|079|081|082|083|084|085|086|088|089|091|092|093|094|095|096|097|098|099|090|087|072)' +
  '[\\d]{7}$';

/** Converts to the backend's format: "+84" followed by the subscriber number. */
export function convertVNPhoneNumber(text: string): string;
export function convertVNPhoneNumber(text?: string | null): string | null | undefined;
export function convertVNPhoneNumber(text?: string | null) {
  if (!text || text.startsWith('+84')) {
    return text;
  }
  // A nine-digit number has no prefix, even if its carrier code is 84.
  if (/^\d{9}$/.test(text)) {
    return `+84${text}`;
  }
  if (text.startsWith('0')) {
    return `+84${text.slice(1)}`;
  }
  return /^84\d{9}$/.test(text) ? `+${text}` : `+84${text}`;
}

export const isValidPhone = (text?: string | null) =>
  !!text && new RegExp(PHONE_NUMBER_REGEX_VALIDATE).test(convertVNPhoneNumber(text).slice(1));
