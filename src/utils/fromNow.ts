import 'dayjs/locale/vi';

import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);
dayjs.locale('vi');

/** The relative time in Vietnamese; empty for a missing or invalid date. */
export function fromNow(time?: string | number | Date | null) {
  const date = dayjs(time ?? null);
  return date.isValid() ? date.fromNow() : '';
}
