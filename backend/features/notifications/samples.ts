/*
 * Turns sample notices and follows into stored notification entries, dated back from `now`. The
 * first person gets the notices of oneOfEveryKind, which also writes sales and ratings to the
 * database; other people get an entry for each follower. Sorting and numbering come last, over
 * both groups together.
 */
import type { Db, Person } from '../../core/db';
import { seededRandom } from '../../core/random';
import { newFollower } from '../follow/notices';

import { entryTitle, type Notice } from './notify';
import type { Notification } from './records';
import { oneOfEveryKind } from './sampleNotices';

const HOUR_MS = 3600_000;
const DAY_MS = 24 * HOUR_MS;

/** What the first account has left unopened; the bell counts the newer half of it. */
const UNOPENED_COUNT = 10;

type Entry = Omit<Notification, 'id'>;

function toEntry({ id }: Person, notice: Notice, createdAt: Date): Entry {
  const { kind, image, cornerImage, data = {} } = notice;
  const typeName = kind as Notification['typeName'];
  return {
    personId: id,
    typeName,
    title: entryTitle(notice),
    imageLeft: cornerImage,
    imageRight: image,
    data,
    createdAt,
  };
}

/** The first account has one entry of every kind, the others an unseen one per follower. */
export function notifications(db: Db, now: Date): Notification[] {
  const random = seededRandom(1905264412);
  const [first] = db.people;
  const notices = oneOfEveryKind(db, first!);
  const firstEntries = notices.map((notice, index) => {
    // Entries lie about five hours apart: index 2 with a draw of 0.5 is dated 12.5 hours before
    // `now`.
    const createdAt = new Date(now.getTime() - (index + random.next()) * 5 * HOUR_MS);
    // Indexes 0 to 4 are unseen, 5 to 9 are seen but not opened, and those from 10 on are both.
    const isSeen = index >= UNOPENED_COUNT / 2;
    return { ...toEntry(first!, notice, createdAt), isSeen, clickedAt: index < UNOPENED_COUNT ? undefined : createdAt };
  });
  const followers = db.follows.flatMap(({ followerId, followedId }) => {
    const [follower, followed] = [followerId, followedId].map(id => db.people.find(person => person.id === id)!);
    const createdAt = new Date(now.getTime() - random.between(0.01, 6) * DAY_MS);
    // The first person's followers are left out, as that list already has its NEW_FOLLOWER entry.
    return followed === first ? [] : [toEntry(followed!, newFollower(follower!), createdAt)];
  });
  // Ids are given after sorting, so the oldest entry gets 1 and ids rise with time.
  return [...firstEntries, ...followers]
    .sort((one, other) => +one.createdAt - +other.createdAt)
    .map((entry, index) => ({ id: index + 1, ...entry }));
}
