/*
 * Finds a group by the id from a request and shapes it into the record for one viewer. Routes call
 * groupOf first, so groupRecord can count on a group that exists.
 */
import type { ForumGroup } from '@/models/ForumGroup';

import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { Refusal } from '../../core/responses';
import { pictureUrl } from '../pictures/links';

import type { Group } from './records';
import { avatarsOf, memberRecord, personById } from './threads';

/** The response code by which the app recognises a deleted group. */
const GROUP_DELETED = 559;

/**
 * Number() accepts the id as text from a query or as a number from a body. Anything that matches
 * no group ends in the refusal.
 */
export function groupOf({ groups }: Db, groupId: unknown): Group {
  const group = groups.find(({ id }) => id === Number(groupId));
  if (!group) {
    throw new Refusal(404, 'Hội này không còn tồn tại', GROUP_DELETED);
  }
  return group;
}

/** A group as `viewer` sees it. */
export function groupRecord(backend: Backend, group: Group, viewer: Person): ForumGroup {
  const { id, ownerId, title, description, cover, categoryId, memberIds, createdAt } = group;
  const owner = personById(backend.db, ownerId);
  // The owner's member record is spread first so that the group's own id and other fields win over
  // it. If the owner can't be found, the rest still stands.
  return {
    ...(owner && memberRecord(backend, owner, viewer)),
    id,
    userId: ownerId,
    title,
    description,
    cover: pictureUrl(backend, cover, 'ex-lg'),
    categoryId,
    isMember: memberIds.includes(viewer.id),
    memberNumber: memberIds.length,
    memberAvatars: avatarsOf(backend, memberIds),
    dynamicLink: `${backend.url}/forumgroup?id=${id}`,
    createdAt: createdAt.toISOString(),
  };
}
