import { isValidPhone } from '@/utils/functional/phoneNumbers';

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
  /** With "number": a minus fails. */
  positiveNumber?: boolean;
}

// No two neighbouring repeats take the same character, so that a long text can't keep the phone busy.
const MAILBOX = /^([^\s<>()[\]\\.,;:@"]+(\.[^\s<>()[\]\\.,;:@"]+)*|".+")$/;
const DOMAIN = /^(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;
const NUMBER = /^-?\d+(\.\d+)?$/;

function isMail(text: string) {
  const at = text.lastIndexOf('@');
  return at > 0 && MAILBOX.test(text.slice(0, at)) && DOMAIN.test(text.slice(at + 1));
}

/** What is wrong with the text, if anything is. */
export function findError(text: string, { required, minLength, validationType, positiveNumber }: InputRules) {
  if (required && !text) {
    return messages.isRequired;
  }
  if (minLength && text.length < minLength) {
    return messages.lessThanMinLength(minLength);
  }
  switch (validationType) {
    case 'mail':
      return isMail(text) ? undefined : messages.invalidMail;
    case 'number':
      if (!NUMBER.test(text)) {
        return messages.invalidNumber;
      }
      return positiveNumber && text.startsWith('-') ? messages.notPositiveNumber : undefined;
    case 'phone':
      return isValidPhone(text) ? undefined : messages.invalidPhone;
  }
}
