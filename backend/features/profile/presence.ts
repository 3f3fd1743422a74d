import { fromNow } from '@/utils/fromNow';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';

/** When a user was last online, as display text. */
export function presenceOf({ live }: Backend, { id, lastOnlineAt }: Person): string {
  if (live.isOnline(id)) {
    return 'Đang hoạt động';
  }
  return lastOnlineAt ? `Hoạt động ${fromNow(lastOnlineAt)}` : '';
}
