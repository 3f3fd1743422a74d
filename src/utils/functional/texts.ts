import { isDeepEqual } from '@/utils/isDeepEqual';

/** A counter as short text: 999, 1.0k, 1.5M. */
export function countToString(count?: unknown): string {
  const value = typeof count === 'string' ? parseInt(count, 10) : count;
  if (!value) {
    return '0';
  }
  if (typeof value !== 'number' || value <= 999) {
    return String(value);
  }
  return value > 999_999 ? `${(value / 1_000_000).toFixed(1)}M` : `${(value / 1000).toFixed(1)}k`;
}

const MAX_LABEL_COUNT = 99;

/** The label of a tab with a counter: "Đang bán (12)", "Đang bán (99+)". */
export const withCount = (label: string, count = 0) =>
  `${label} (${count > MAX_LABEL_COUNT ? `${MAX_LABEL_COUNT}+` : count || 0})`;

export const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The time left until `target`, as 30 : 05 or 30 : 05 : 09. */
export function getDurationTime(target: Date | string | number, { haveSeconds = false } = {}): string {
  const secondsLeft = Math.floor((new Date(target).getTime() - Date.now()) / 1000);
  const hours = Math.floor(secondsLeft / 3600);
  const minutes = twoDigits(Math.floor(secondsLeft / 60) % 60);
  return `${hours} : ${minutes}${haveSeconds ? ` : ${twoDigits(secondsLeft % 60)}` : ''}`;
}

const LOCAL_PART_ATOM = '[^<>()[\\]\\\\.,;:\\s@"]+';
const EMAIL = new RegExp(
  `^(${LOCAL_PART_ATOM}(\\.${LOCAL_PART_ATOM})*|"[^"]+")@(\\[\\d{1,3}(\\.\\d{1,3}){3}\\]|([a-z\\d-]+\\.)+[a-z]{2,})$`,
);

export const isValidEmail = (text: string): boolean => EMAIL.test(text.toLowerCase());

/** Removes the characters that reverse what follows, and so can disguise the address of a link. */
export const dropDirectionMarks = (text: string): string => text.replace(/[\u202A-\u202E\u2066-\u2069]/g, '');

/** Two missing objects also count as equal. */
export const isEqualJsonObject = (a?: object | null, b?: object | null): boolean =>
  a && b ? isDeepEqual(a, b) : !a && !b;

/** @unused No text depends on it. */
export const isToday = (date: Date | string | number): boolean =>
  new Date(date).toDateString() === new Date().toDateString();

export const getRandomColor = (): string => `#${Math.floor(Math.random() * 0xffffff).toString(16)}`;

export const makeId = (length: number): string =>
  Array.from({ length }, () => String.fromCharCode(97 + Math.floor(Math.random() * 26))).join('');

/** Shortens a name to fit on one line beside other content. */
export const collapseName = (name: string): string => (name.length > 10 ? `${name.slice(0, 9)}...` : name);
