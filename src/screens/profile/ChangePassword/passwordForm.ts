/*
 * Holds the rules of the password form as pure functions that return a new form and leave the
 * given one unchanged. A field's error is undefined before its first check, null once it has
 * passed and a message otherwise, and the other functions rely on that difference.
 */
import { ValidateFieldInput } from '@/utils/ValidateFieldInput';

type PasswordKey = 'oldPassword' | 'newPassword' | 'confirmPassword';

interface PasswordForm {
  texts: Record<PasswordKey, string>;
  /** The result of each field's last check: null if it passed, undefined before the first. */
  errors: Partial<Record<PasswordKey, string | null>>;
}

export const emptyForm: PasswordForm = { texts: { oldPassword: '', newPassword: '', confirmPassword: '' }, errors: {} };

const MAX_LENGTH = 255;
const keys = Object.keys(emptyForm.texts) as PasswordKey[];

function check(text: string, textConfirm?: string): string | null {
  let error: string | null = null;
  // Only undefined skips the comparison. An empty string still counts as a text to compare with.
  const typeValidate = textConfirm === undefined ? 'password' : 'passwordConfirm';
  // The callback has to run before ValidateFieldInput returns, or the error would be returned
  // unset.
  ValidateFieldInput({ text, textConfirm, typeValidate, maxLength: MAX_LENGTH }, ({ message }) => {
    error = message ?? null;
  });
  return error;
}

/** Stores a field's new text and checks it. The two new passwords pass together. */
export function changeField({ texts, errors }: PasswordForm, key: PasswordKey, text: string): PasswordForm {
  const { newPassword, confirmPassword } = texts;
  const next: PasswordForm = { texts: { ...texts, [key]: text }, errors: { ...errors } };
  if (key === 'oldPassword') {
    next.errors.oldPassword = check(text);
  } else if (key === 'newPassword') {
    // The repeated password may have failed only because it differed, so it is checked again once
    // the two are equal.
    if (text && text === confirmPassword) {
      next.errors.confirmPassword = check(text);
    }
    // Compared only with a repeat that has passed. After both were "matkhau3", typing "matkhau4"
    // puts the mismatch here, while an untouched repeat causes none.
    next.errors.newPassword = check(text, next.errors.confirmPassword === null ? confirmPassword : undefined);
  } else {
    next.errors.confirmPassword = check(text, newPassword);
    // The repeat passed against the new password, so an older mismatch there no longer holds.
    if (next.errors.confirmPassword === null) {
      next.errors.newPassword = null;
    }
  }
  return next;
}

/**
 * An untouched field has undefined, not null, so it keeps the form incomplete.
 */
export const isComplete = ({ errors }: PasswordForm) => keys.every(key => errors[key] === null);

/** Checks the fields that haven't been filled in. */
export const checkUntouched = (form: PasswordForm): PasswordForm =>
  keys.reduce((current, key) => (current.errors[key] === undefined ? changeField(current, key, '') : current), form);
