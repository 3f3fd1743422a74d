/*
 * Reads and changes the follower-to-followed pairs in db.follows.
 */
import type { Db } from '../../core/db';

export const isFollowing = ({ follows }: Db, personId: number, otherId: number) =>
  follows.some(({ followerId, followedId }) => followerId === personId && followedId === otherId);

export function unfollow(db: Db, personId: number, otherId: number): void {
  db.follows = db.follows.filter(({ followerId, followedId }) => followerId !== personId || followedId !== otherId);
}

/**
 * Removing the pair first prevents a duplicate and moves a repeated follow to the end, as the
 * newest.
 */
export function follow(db: Db, personId: number, otherId: number): void {
  unfollow(db, personId, otherId);
  db.follows.push({ followerId: personId, followedId: otherId });
}
