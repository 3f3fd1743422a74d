import dayjs from 'dayjs';

import { formatDate } from '@/utils/formatDate';
import { fromNow } from '@/utils/fromNow';

const RECENT_HOURS = 24;

/** A relative time within a day, otherwise the date. */
export function feedbackTime(time?: string): string {
  if (!time) {
    return '';
  }
  return dayjs().diff(time, 'hour') > RECENT_HOURS ? formatDate(time, 'DD/MM/YYYY') : fromNow(time);
}
