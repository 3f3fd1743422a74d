/*
 * Checks a field's text in two stages and hands the outcome to a callback. Emptiness and the
 * length limits come first, whatever the rule; then `typeValidate` picks the rule. The first check
 * that fails decides the message, and an unknown or missing rule fails too.
 */
import { isValidPhone } from '@/utils/functional/phoneNumbers';

export interface FieldValidation {
  result: boolean;
  /** The error shown below the field. */
  message?: string;
  /**
   * Set by the phone and e-mail rules, on failure as well; `phoneAndEmail` leaves it out when the
   * text is neither.
   */
  typeRegister?: 'phone' | 'mail';
}

export interface FieldToValidate {
  text: string;
  typeValidate?: string;
  textConfirm?: string;
  maxLength?: number;
  minLength?: number;
}

const MIN_PASSWORD_LENGTH = 6;
const SHORT_PASSWORD = `Mật khẩu của bạn phải có độ dài ít nhất ${MIN_PASSWORD_LENGTH} ký tự.`;
const MAX_EMAIL_LENGTH = 254;
/**
 * The lookahead limits the length to 64; a dot may stand only between other characters, never
 * first, last or doubled.
 */
const MAILBOX = /^(?=.{1,64}$)[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*$/;
/**
 * Labels have 1 to 63 characters and no hyphen at either end; the last one is letters only, at
 * least two.
 */
const DOMAIN = /^([a-z\d]([a-z\d-]{0,61}[a-z\d])?\.)+[a-z]{2,63}$/i;

/**
 * Splits at the last @, so an earlier one falls into the mailbox part, whose pattern doesn't allow
 * it.
 */
function isEmail(text: string) {
  const at = text.lastIndexOf('@');
  return text.length <= MAX_EMAIL_LENGTH && MAILBOX.test(text.slice(0, at)) && DOMAIN.test(text.slice(at + 1));
}

const fail = (message: string, typeRegister?: FieldValidation['typeRegister']): FieldValidation =>
  typeRegister ? { result: false, message, typeRegister } : { result: false, message };

function checkRule({ text, typeValidate, textConfirm }: FieldToValidate): FieldValidation {
  switch (typeValidate) {
    case 'noEmpty':
      return { result: true };
    case 'phoneNumber':
      return isValidPhone(text)
        ? { result: true, typeRegister: 'phone' }
        : fail('Bạn đang nhập sai số điện thoại', 'phone');
    case 'email':
      return isEmail(text) ? { result: true, typeRegister: 'mail' } : fail('Bạn đang nhập sai email', 'mail');
    case 'phoneAndEmail':
      if (isValidPhone(text)) {
        return { result: true, typeRegister: 'phone' };
      }
      return isEmail(text) ? { result: true, typeRegister: 'mail' } : fail('Bạn đang nhập sai số điện thoại / email');
    case 'password':
      return text.length >= MIN_PASSWORD_LENGTH ? { result: true } : fail(SHORT_PASSWORD);
    case 'passwordConfirm':
      // Length comes before equality: '12345' entered twice gets the length error.
      if (text.length < MIN_PASSWORD_LENGTH) {
        return fail(SHORT_PASSWORD);
      }
      return text === textConfirm ? { result: true } : fail('Mật khẩu mới của bạn hiện không khớp.');
    default:
      return fail('Bạn đang nhập sai');
  }
}

function check(field: FieldToValidate): FieldValidation {
  const { text, minLength, maxLength } = field;
  if (!text) {
    return fail('Bạn chưa nhập thông tin');
  }
  // A limit of 0 counts as no limit, here and below.
  if (minLength && text.length < minLength) {
    return fail(`Vui lòng nhập ${minLength} kí tự trở lên`);
  }
  if (maxLength && text.length > maxLength) {
    return fail(`Bạn không thể nhập quá ${maxLength} kí tự`);
  }
  return checkRule(field);
}

/** Validates a form field and calls `onResult` synchronously. */
export const ValidateFieldInput = (field: FieldToValidate, onResult: (validation: FieldValidation) => void) =>
  onResult(check(field));
