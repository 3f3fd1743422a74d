/*
 * Lets a socket follow a thread, counts the recent threads by other people, overall or near a
 * place, and adds a person to a group. Both counts share one filter for age and author; the nearby
 * count then measures the distance to the author's home district. State is read from db on each
 * request, and joining a group is the only change to it here.
 */
import { countAllApi, countNearbyApi } from '@/services/forum/forumApis';
import { joinGroup } from '@/services/forum/groupApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { distanceBetween, placeOf } from '../locale/places';

/** The response code by which the app recognises a deleted group. */
const GROUP_DELETED = 559;
const NEW_THREAD_MAX_AGE_MS = 48 * 3600_000;

export const communityRoutes: Routes = (app, { db, live }) => {
  // Number makes "12" and 12 lead to the same room, whose name must match the one that live.ts
  // sends to.
  live.on('JOIN_FORUM_THREAD', ({ id }, _person, socket) => {
    socket.join(`thread:${Number(id)}`);
    return 'OK';
  });

  // A person's own threads do not count, and a thread drops out once it is exactly 48 hours old.
  const newThreadsFor = (personId: number) =>
    db.threads.filter(
      ({ authorId, createdAt }) => authorId !== personId && Date.now() - createdAt.getTime() < NEW_THREAD_MAX_AGE_MS,
    );

  // Gives undefined if the author is unknown, has no home district or names a district that is not
  // in db; the nearby count then skips the thread.
  const homeDistrictOf = (authorId: number) => {
    const home = db.people.find(({ id }) => id === authorId)?.homeDistrictId;
    return db.districts.find(({ id }) => id === home);
  };

  route(app, countAllApi, ({ me }) => ok({ number: newThreadsFor(me.id).length }));

  route(app, countNearbyApi, ({ me, query }) => {
    const center = placeOf(query);
    const threads = newThreadsFor(me.id).filter(({ authorId }) => {
      const home = homeDistrictOf(authorId);
      // Without a center nothing matches and the count is 0. The same goes for a missing or
      // unreadable radius, since a comparison with NaN is false.
      return center && home && distanceBetween(center, home) <= Number(query.radius);
    });
    return ok({ number: threads.length });
  });

  route(app, joinGroup, ({ me, body }) => {
    // The id in the body may be text, so it is converted before the strict comparison.
    const group = db.groups.find(({ id }) => id === Number(body.groupId));
    if (!group) {
      throw new Refusal(404, 'Hội này không còn tồn tại', GROUP_DELETED);
    }
    // The Set makes joining twice harmless. It keeps the order of first appearance, so existing
    // members stay in place and a new one goes last.
    group.memberIds = [...new Set([...group.memberIds, me.id])];
    return ok();
  });
};
