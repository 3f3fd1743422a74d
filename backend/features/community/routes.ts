import { countAllApi, countNearbyApi, joinGroup } from '@/services/forum/forumApis';

import { ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { route } from '../../core/route';
import { distanceBetween, placeOf } from '../locale/places';

/** What the app knows a vanished group by. */
const GROUP_GONE = 559;
/** How long a thread counts as new, in ms. */
const NEW = 48 * 3600_000;

export const communityRoutes: Routes = (app, { db, live }) => {
  live.on('JOIN_FORUM_THREAD', ({ id }, _person, socket) => {
    socket.join(`thread:${Number(id)}`);
    return 'OK';
  });

  const newThreadsFor = (personId: number) =>
    db.threads.filter(({ authorId, createdAt }) => authorId !== personId && Date.now() - createdAt.getTime() < NEW);

  /** Where the author lives. */
  const placeOfThread = (authorId: number) => {
    const home = db.people.find(({ id }) => id === authorId)?.homeDistrictId;
    return db.districts.find(({ id }) => id === home);
  };

  route(app, countAllApi, ({ me }) => ok({ number: newThreadsFor(me.id).length }));

  route(app, countNearbyApi, ({ me, query }) => {
    const around = placeOf(query);
    const threads = newThreadsFor(me.id).filter(({ authorId }) => {
      const home = placeOfThread(authorId);
      return around && home && distanceBetween(around, home) <= Number(query.radius);
    });
    return ok({ number: threads.length });
  });

  route(app, joinGroup, ({ me, body }) => {
    const group = db.groups.find(({ id }) => id === Number(body.groupId));
    if (!group) {
      throw new Refusal(404, 'Hội này không còn tồn tại', GROUP_GONE);
    }
    group.memberIds = [...new Set([...group.memberIds, me.id])];
    return ok();
  });
};
