/*
 * Checks a text against optional rules and returns the message of the first one broken. Presence
 * comes before length and length before format, so a text gets one message at most. Mail and phone
 * formats are left to shared helpers, while numbers are matched here.
 */
import { isValidPhone } from '@/utils/functional/phoneNumbers';
import { isValidEmail } from '@/utils/functional/texts';

export const messages = {
  isRequired: 'Bạn chưa điền đủ thông tin',
  lessThanMinLength: (minLength: number) => `Số kí tự tối thiểu ${minLength}`,
  invalidMail: 'Mail không hợp lệ',
  invalidNumber: 'Số không hợp lệ',
  notPositiveNumber: 'Không nhận giá trị âm',
  invalidPhone: 'Số điện thoại không hợp lệ',
};

export interface InputRules {
  required?: boolean;
  minLength?: number;
  validationType?: 'mail' | 'number' | 'phone';
  /** With "number": rejects negative values. */
  positiveNumber?: boolean;
}

const NUMBER = /^-?\d+(\.\d+)?$/;

/** Returns the error message, or undefined when the text is valid. */
export function findError(text: string, { required, minLength, validationType, positiveNumber }: InputRules) {
  if (required && !text) {
    return messages.isRequired;
  }
  // An empty text that isn't required is still measured: with a minimum of 6 it gets this message.
  if (minLength && text.length < minLength) {
    return messages.lessThanMinLength(minLength);
  }
  switch (validationType) {
    case 'mail':
      return isValidEmail(text) ? undefined : messages.invalidMail;
    case 'number':
      if (!NUMBER.test(text)) {
        return messages.invalidNumber;
      }
      // The pattern allows a minus only in front, so the first character settles the sign; "-0" is
      // rejected too.
      return positiveNumber && text.startsWith('-') ? messages.notPositiveNumber : undefined;
    case 'phone':
      return isValidPhone(text) ? undefined : messages.invalidPhone;
  }
}
