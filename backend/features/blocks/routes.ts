/*
 * Lists the people whom a user has blocked and toggles a block. Both work on db.blocks, where each
 * entry is one direction between two people.
 */
import { type BlockedUserItem, blockInteractApi, getBlockingUsersApi } from '@/services/block/blockApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { listedUser } from '../accounts/listedUser';
import { touchConversations } from '../chat/inbox';

import { hasBlocked } from './blocks';

export const blockRoutes: Routes = (app, backend) => {
  const { db, live } = backend;

  route(app, getBlockingUsersApi, ({ query, me }) => {
    // The filter makes a copy, so reverse puts the newest block first without touching the stored
    // order.
    const blocked = db.blocks
      .filter(({ blockerId }) => blockerId === me.id)
      .reverse()
      .flatMap(({ blockedId }): BlockedUserItem[] => {
        const person = db.people.find(({ id }) => id === blockedId);
        return person ? [{ blockUserId: blockedId, ...listedUser(backend, person) }] : [];
      });
    return page(blocked, query);
  });

  route(app, blockInteractApi, ({ body, me }) => {
    // An id that is not a number becomes NaN, matches nobody and is refused like an unknown
    // person.
    const other = db.people.find(({ id }) => id === Number(body.blockUserId));
    if (!other || other === me) {
      throw new Refusal(400, 'Bạn không thể chặn người dùng này');
    }
    if (hasBlocked(db, me.id, other.id)) {
      // Keeps each entry that differs in either id, so a block in the opposite direction stays.
      db.blocks = db.blocks.filter(({ blockerId, blockedId }) => blockerId !== me.id || blockedId !== other.id);
    } else {
      db.blocks.push({ blockerId: me.id, blockedId: other.id });
      // Only a new block is sent to the other person; lifting one sends no event from here.
      live.toPerson(other.id, 'ON_BLOCKED', { userId: me.id, blockUserId: other.id });
    }
    touchConversations(db, me.id, other.id);
    return ok();
  });
};
