import { blockInteractApi } from '@/services/block/blockApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { touchConversations } from '../chat/inbox';

import { hasBlocked } from './blocks';

export const blockRoutes: Routes = (app, { db, live }) => {
  route(app, blockInteractApi, ({ body, me }) => {
    const other = db.people.find(({ id }) => id === Number(body.blockUserId));
    if (!other || other === me) {
      throw new Refusal(400, 'Bạn không thể chặn người dùng này');
    }
    if (hasBlocked(db, me.id, other.id)) {
      db.blocks = db.blocks.filter(({ blockerId, blockedId }) => blockerId !== me.id || blockedId !== other.id);
    } else {
      db.blocks.push({ blockerId: me.id, blockedId: other.id });
      live.toPerson(other.id, 'ON_BLOCKED', { userId: me.id, blockUserId: other.id });
    }
    touchConversations(db, me.id, other.id);
    return ok();
  });
};
