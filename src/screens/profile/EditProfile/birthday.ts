import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

import { formatDate } from '@/utils/formatDate';

dayjs.extend(customParseFormat);

const BIRTHDAY_FORMAT = 'DD/MM/YYYY';
const STORED_FORMAT = 'YYYY-MM-DD';
const OLDEST_YEARS = 200;

/** Lays out the typed digits as "dd/mm/yyyy". */
export function maskBirthday(text: string): string {
  const digits = text.replace(/\D/g, '').slice(0, 8);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

/** The stored date as "dd/mm/yyyy", or an empty text. */
export const showBirthday = (stored?: string): string => formatDate(stored, BIRTHDAY_FORMAT);

export const toStoredBirthday = (birthday: string): string => dayjs(birthday, BIRTHDAY_FORMAT).format(STORED_FORMAT);

/** Returns the error message, or undefined when the birthday is valid. */
export function findBirthdayError(birthday: string, now = dayjs()): string | undefined {
  if (!birthday) {
    return 'Ngày sinh không được để trống.';
  }
  const date = dayjs(birthday, BIRTHDAY_FORMAT, true);
  if (!date.isValid()) {
    return 'Ngày sinh không đúng định dạng.';
  }
  if (now.diff(date, 'day') < 1) {
    return 'Ngày sinh không hợp lệ.';
  }
  return now.diff(date, 'year') >= OLDEST_YEARS ? 'Năm sinh không hợp lệ.' : undefined;
}
