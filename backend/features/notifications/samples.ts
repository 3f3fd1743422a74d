import type { Follow } from '../follow/records';

import type { Notification } from './records';

/** One unseen notification per follow. */
export const notifications = (follows: Follow[]): Notification[] =>
  follows.map(({ followerId, followedId }, index) => ({
    id: index + 1,
    personId: followedId,
    typeName: 'NEW_FOLLOWER',
    data: { followerId },
  }));
