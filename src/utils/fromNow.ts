import 'dayjs/locale/vi';

import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);
dayjs.locale('vi');

/** The relative time in Vietnamese; empty for an invalid date. */
export function fromNow(time: string | number | Date) {
  const date = dayjs(time);
  return date.isValid() ? date.fromNow() : '';
}
