import type { Db } from '../../core/db';
import { seededRandom } from '../../core/random';
import { newFollower } from '../follow/notices';

import { entryTitle } from './notify';
import type { Notification } from './records';

const DAY_MS = 24 * 3600_000;

/** One unseen notification per follow. */
export function notifications(db: Db, now: Date): Notification[] {
  const random = seededRandom(1905264412);
  return db.follows
    .map(({ followerId, followedId }) => {
      const follower = db.people.find(({ id }) => id === followerId)!;
      return {
        personId: followedId,
        typeName: 'NEW_FOLLOWER' as const,
        title: entryTitle(newFollower(follower)),
        imageRight: follower.avatar,
        data: { followerId },
        createdAt: new Date(now.getTime() - random.between(0.01, 6) * DAY_MS),
      };
    })
    .sort((one, other) => +one.createdAt - +other.createdAt)
    .map((entry, index) => ({ ...entry, id: index + 1 }));
}
