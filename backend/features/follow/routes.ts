import { followInteractApi } from '@/services/follow/followApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';

export const followRoutes: Routes = (app, { db }) => {
  route(app, followInteractApi, ({ body, me }) => {
    const followed = db.people.find(({ id }) => id === Number(body.followUserId));
    if (!followed || followed === me) {
      throw new Refusal(400, 'Bạn không thể quan tâm người dùng này');
    }
    const others = db.follows.filter(
      ({ followerId, followedId }) => followerId !== me.id || followedId !== followed.id,
    );
    const wasFollowing = others.length < db.follows.length;
    db.follows = wasFollowing ? others : [...others, { followerId: me.id, followedId: followed.id }];
    return ok();
  });
};
