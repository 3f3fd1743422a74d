import 'dayjs/locale/vi';

import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);
dayjs.locale('vi');

/** How long ago, in Vietnamese; nothing for a time that can't be read. */
export function fromNow(time: string | number | Date) {
  const date = dayjs(time);
  return date.isValid() ? date.fromNow() : '';
}
