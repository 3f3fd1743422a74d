import { type FollowedUser, followInteractApi, getFollowingApi } from '@/services/follow/followApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureUrl } from '../pictures/links';

export const followRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getFollowingApi, ({ query, me }) => {
    const followed = db.people
      .filter(({ id }) => db.follows.some(({ followerId, followedId }) => followerId === me.id && followedId === id))
      .map(({ id, fullname, avatar, districts }): FollowedUser => ({
        followUserId: id,
        fullname,
        avatar: pictureUrl(backend, avatar),
        areaText: db.districts.find(({ id }) => id === districts[0]?.districtId)?.shortName ?? '',
      }));
    return page(followed, query);
  });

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
