import dayjs, { type ConfigType } from 'dayjs';

export type CalendarDay = 'TODAY' | 'YESTERDAY' | 'ANOTHER';
export type TimeDifference = 'SAME_DAY' | CalendarDay;

export function calendarDay(time: ConfigType): CalendarDay {
  const today = dayjs();
  if (today.isSame(time, 'day')) {
    return 'TODAY';
  }
  return today.subtract(1, 'day').isSame(time, 'day') ? 'YESTERDAY' : 'ANOTHER';
}

/** "SAME_DAY" for times less than 24 hours apart, even across midnight; otherwise the calendar day of `a`. */
export const differenceTime = (a: ConfigType, b?: ConfigType): TimeDifference =>
  dayjs(a).diff(b, 'day') === 0 ? 'SAME_DAY' : calendarDay(a);
