import 'dayjs/locale/vi';

import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);
dayjs.locale('vi');

/** How long ago something happened, in Vietnamese; empty for a missing or invalid date. */
export function fromNow(time?: string | number | Date | null) {
  const date = dayjs(time ?? null);
  if (!date.isValid()) {
    return '';
  }
  // The phone's clock may be slow: what the backend has just stored isn't in the future.
  const now = dayjs();
  return date.isAfter(now) ? now.fromNow() : date.fromNow();
}
