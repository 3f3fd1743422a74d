import type { ForumThread, ThreadMember, VoteValue } from '@/models/ForumThread';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { distanceBetween, type Place } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { followersOf } from '../ratings/reputation';

import { anonymousIdOf, anonymousNameOf } from './anonymity';
import type { Thread, ThreadComment, Vote } from './records';

const SHOWN_AVATARS = 4;
/** The response code by which the app recognises a deleted account. */
const ACCOUNT_DELETED = 405;

export const isAnonymous = ({ area }: Thread) => !!area;

/** Whether a thread belongs in the news: neither an anonymous one nor an auction's. */
export const isNews = ({ area, itemId }: Thread) => !area && !itemId;

export function threadOf({ db }: Backend, threadId: unknown): Thread {
  const thread = db.threads.find(({ id }) => id === Number(threadId));
  if (!thread) {
    throw new Refusal(404, 'Bài viết không còn tồn tại');
  }
  if (!db.people.some(({ id }) => id === thread.authorId)) {
    throw new Refusal(404, 'Tài khoản không tồn tại', ACCOUNT_DELETED);
  }
  return thread;
}

export const personById = ({ people }: Db, personId?: number) => people.find(({ id }) => id === personId);

/** Leaves out guests, deleted accounts and the official one. */
export const isRegistered = ({ phoneNumber, email, socialIds }: Person) => !!(phoneNumber || email || socialIds);

export const avatarsOf = (backend: Backend, personIds: number[]) =>
  personIds.slice(0, SHOWN_AVATARS).map(id => pictureUrl(backend, personById(backend.db, id)?.avatar));

export const scoreOf = ({ votes }: { votes: Record<number, Vote> }) =>
  Object.values(votes).reduce((sum, vote) => sum + (vote === 'UP' ? 1 : -1), 0);

/** Votes, or takes the same vote back. */
export function toggleVote({ votes }: { votes: Record<number, Vote> }, personId: number, vote: Vote): VoteValue {
  if (votes[personId] === vote) {
    delete votes[personId];
    return 'NONE';
  }
  return (votes[personId] = vote);
}

/** Adds the id, or removes it; returns whether the list now holds it. */
export function toggleId(ids: number[], id: number): boolean {
  const index = ids.indexOf(id);
  if (index >= 0) ids.splice(index, 1);
  else ids.push(id);
  return index < 0;
}

/** Whether a comment is listed. A deleted one stays only at the top level of an anonymous thread, as a placeholder. */
export const isListed = (thread: Thread, { isDeleted, parentId }: ThreadComment) =>
  !isDeleted || (isAnonymous(thread) && !parentId);

export const commentNumberOf = ({ threadComments }: Db, thread: Thread) =>
  threadComments.filter(comment => comment.threadId === thread.id && !comment.parentId && isListed(thread, comment))
    .length;

export const savedNumberOf = ({ savedThreads }: Db, { id }: Person) =>
  savedThreads.filter(({ personId }) => personId === id).length;

/** Whether a thread may appear in the person's lists. */
export const isVisibleTo =
  ({ id }: Person) =>
  ({ blockedBy }: Thread) =>
    !blockedBy.includes(id);

/** A thread as `viewer` sees it. An anonymous one never tells who wrote it, except to the author. */
export function threadRecord(backend: Backend, thread: Thread, viewer: Person, from?: Place): ForumThread {
  const { db, url } = backend;
  const { id, authorId, description, imageNames, createdAt, followedBy, area } = thread;
  const common = {
    id,
    description,
    imageNames,
    createdAt: createdAt.toISOString(),
    dynamicLink: `${url}/forumthread?id=${id}`,
    comments: commentNumberOf(db, thread),
    isSaved: db.savedThreads.some(saved => saved.personId === viewer.id && saved.threadId === id),
    mute: thread.mutedBy.includes(viewer.id),
  };
  if (area) {
    const isOwner = authorId === viewer.id;
    return {
      ...common,
      isZrk: true,
      isOwner,
      userId: isOwner ? viewer.id : anonymousIdOf(thread, authorId),
      fullname: anonymousNameOf(thread, authorId),
      areaText: db.districts.find(district => district.id === area.districtId)?.shortName,
      localeId: area.districtId,
      distance: from && distanceBetween(from, area),
      isMember: true,
      votes: scoreOf(thread),
      vote: thread.votes[viewer.id] ?? 'NONE',
      blockUsers: db.anonymousBlocks
        .filter(({ threadId, blockerId }) => threadId === id && blockerId === viewer.id)
        .map(({ blockedId }) => anonymousIdOf(thread, blockedId)),
    };
  }
  const author = personById(db, authorId);
  const group = db.groups.find(each => each.id === thread.groupId);
  return {
    ...common,
    isZrk: false,
    userId: authorId,
    fullname: author?.fullname,
    avatar: pictureUrl(backend, author?.avatar),
    ...(group && { groupId: group.id, groupTitle: group.title, groupCover: pictureUrl(backend, group.cover) }),
    isMember: !group || group.memberIds.includes(viewer.id),
    members: followedBy.length,
    memberAvatars: avatarsOf(backend, followedBy),
    likes: thread.likedBy.length,
    isLiked: thread.likedBy.includes(viewer.id),
  };
}

/** A row of a list of members. Nobody can follow themselves, so the viewer's own row has no `followed`. */
export const memberRecord = (backend: Backend, { id, fullname, avatar }: Person, viewer: Person): ThreadMember => ({
  userId: id,
  fullname,
  avatar: pictureUrl(backend, avatar),
  ...(id !== viewer.id && { followed: followersOf(backend.db, id).includes(viewer.id) }),
});

export function deleteThreads(db: Db, threads: Thread[]): void {
  const ids = new Set(threads.map(({ id }) => id));
  const isKept = ({ threadId }: { threadId: number }) => !ids.has(threadId);
  db.threads = db.threads.filter(({ id }) => !ids.has(id));
  db.threadComments = db.threadComments.filter(isKept);
  db.savedThreads = db.savedThreads.filter(isKept);
  db.anonymousBlocks = db.anonymousBlocks.filter(isKept);
}
