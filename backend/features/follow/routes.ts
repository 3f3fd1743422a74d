/*
 * Lists whom the caller follows and who follows the caller, and changes those links. Both lists
 * are built from db.follows, newest first, and joined with the person records before paging. The
 * changes go through follow and unfollow, where the order of the two ids decides who follows whom.
 */
import {
  type FollowedUser,
  type Follower,
  followInteractApi,
  getFollowerApi,
  getFollowingApi,
  removeFollowerUserApi,
} from '@/services/follow/followApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { listedUser } from '../accounts/listedUser';
import { notify } from '../notifications/notify';

import { follow, isFollowing, unfollow } from './follows';
import { newFollower } from './notices';

export const followRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const personOf = (id: number) => db.people.find(person => person.id === id);

  route(app, getFollowingApi, ({ query, me }) => {
    const followed = db.follows
      .filter(({ followerId }) => followerId === me.id)
      .reverse()
      .flatMap(({ followedId }): FollowedUser[] => {
        const person = personOf(followedId);
        // An empty array makes flatMap drop a follow whose person can't be found.
        return person ? [{ followUserId: person.id, ...listedUser(backend, person) }] : [];
      });
    return page(followed, query);
  });

  route(app, getFollowerApi, ({ query, me }) => {
    const followers = db.follows
      .filter(({ followedId }) => followedId === me.id)
      .reverse()
      .flatMap(({ followerId }): Follower[] => {
        const person = personOf(followerId);
        // Tells whether the caller follows this follower back.
        const isFollow = isFollowing(db, me.id, followerId) ? '1' : '0';
        return person ? [{ userId: person.id, isFollow, ...listedUser(backend, person) }] : [];
      });
    return page(followers, query);
  });

  route(app, followInteractApi, ({ body, me }) => {
    const followed = personOf(Number(body.followUserId));
    // A missing or non-numeric id becomes NaN and finds nobody. The second test compares objects,
    // so it relies on me being the same object as in db.people.
    if (!followed || followed === me) {
      throw new Refusal(400, 'Bạn không thể quan tâm người dùng này');
    }
    // One request toggles the follow, and only starting one sends a notice.
    if (isFollowing(db, me.id, followed.id)) {
      unfollow(db, me.id, followed.id);
    } else {
      follow(db, me.id, followed.id);
      notify(backend, followed.id, newFollower(me));
    }
    return ok();
  });

  route(app, removeFollowerUserApi, ({ body, me }) => {
    // The ids are swapped here: the other person is the follower. If there is no such follow,
    // nothing changes and the answer is still ok.
    unfollow(db, Number(body.followUserId), me.id);
    return ok();
  });
};
