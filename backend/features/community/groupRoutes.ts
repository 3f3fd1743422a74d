/*
 * Registers the routes that list, create, change and delete groups and page through their threads.
 * Reading goes through groupOf, which refuses unknown groups, while changes go through ownGroupOf,
 * which also demands ownership. Creating and updating share checkForm, so both accept the same
 * input.
 */
import { CATE_GROUP_DUSK_LEAF } from '@/models/ForumGroup';
import * as apis from '@/services/forum/groupApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureName } from '../pictures/links';
import { isStoredPicture } from '../pictures/pictures';

import { datedPage } from './datedPage';
import { groupOf, groupRecord } from './groups';
import type { Group, Thread } from './records';
import { deleteThreads, threadRecord } from './threads';

/**
 * Both limits apply to the text as sent, with any spaces around it included.
 */
const MAX_TITLE_LENGTH = 56;
const MAX_DESCRIPTION_LENGTH = 255;

/**
 * Likes and followers weigh the same: 3 likes and 2 followers give 5.
 */
const popularity = ({ likedBy, followedBy }: Thread) => likedBy.length + followedBy.length;

/** Groups with their threads. */
export const groupRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // A missing group is refused with 404 before ownership is looked at, so 403 means that the group
  // exists.
  function ownGroupOf(groupId: unknown, me: Person): Group {
    const group = groupOf(db, groupId);
    if (group.ownerId !== me.id) {
      throw new Refusal(403, 'Chỉ người tạo hội mới có thể làm việc này');
    }
    return group;
  }

  const recordsOf = (groups: Group[], viewer: Person) => groups.map(group => groupRecord(backend, group, viewer));
  const joinedBy = (person: Person) => db.groups.filter(({ memberIds }) => memberIds.includes(person.id));
  // filter returns a new array, so callers may sort the result again without disturbing
  // db.threads.
  const threadsOf = (group: Group) =>
    db.threads.filter(({ groupId }) => groupId === group.id).sort((one, other) => +other.createdAt - +one.createdAt);

  route(app, apis.getDuskLeafGroup, ({ me }) => {
    // Copied first because sort works in place and would reorder the stored groups.
    const largestFirst = [...db.groups].sort((one, other) => other.memberIds.length - one.memberIds.length);
    return list(recordsOf(largestFirst, me));
  });
  route(app, apis.getGroupsSelectionApi, ({ me }) => {
    const groups = joinedBy(me).filter(({ categoryId }) => categoryId !== CATE_GROUP_DUSK_LEAF);
    return list(recordsOf(groups, me));
  });
  route(app, apis.getGroupManagementApi, ({ me }) => {
    // Looking among joined groups is enough to find one's own: the founder is a member from the
    // start and can't leave.
    const created = joinedBy(me).filter(({ ownerId }) => ownerId === me.id);
    const joined = joinedBy(me).filter(({ ownerId }) => ownerId !== me.id);
    return ok({ createdGroups: recordsOf(created, me), joinedGroups: recordsOf(joined, me) });
  });
  route(app, apis.getInfoGroup, ({ query, me }) => ok(groupRecord(backend, groupOf(db, query.groupId), me)));

  function checkForm({ title, description, cover }: { title?: unknown; description?: unknown; cover?: unknown }) {
    // The type predicate lets the code after the check use title and description as strings
    // without casts.
    const isText = (text: unknown, maxLength: number): text is string =>
      typeof text === 'string' && !!text.trim() && text.length <= maxLength;
    if (!isText(title, MAX_TITLE_LENGTH) || !isText(description, MAX_DESCRIPTION_LENGTH)) {
      throw new Refusal(400, 'Tên hoặc mục đích của hội không hợp lệ');
    }
    const picture = pictureName(typeof cover === 'string' ? cover : '');
    // A cover is optional, but one that is named has to be among the stored pictures.
    if (picture && !isStoredPicture(picture)) {
      throw new Refusal(400, 'Không tìm thấy hình ảnh này');
    }
    // Returns just these three fields, so others in the request, such as an ownerId, can't reach
    // the stored group.
    return { title, description, cover: picture };
  }

  route(app, apis.createGroup, ({ body, me }) => {
    const form = checkForm(body);
    const id = nextId(db.groups);
    db.groups.push({ ...form, id, ownerId: me.id, memberIds: [me.id], createdAt: new Date() });
    return ok({ createdGroupId: id });
  });

  route(app, apis.updateGroup, ({ body, me }) => {
    // Ownership is checked before the form, and a refused form throws before anything is assigned,
    // so the stored group changes completely or not at all.
    Object.assign(ownGroupOf(body.groupId, me), checkForm(body));
    return ok();
  });

  route(app, apis.deleteGroupApi, ({ body, me }) => {
    const group = ownGroupOf(body.groupId, me);
    // Threads and invitations point to the group by id, so they would be left behind, referring to
    // nothing, if only the group were removed.
    deleteThreads(db, threadsOf(group));
    db.groups = db.groups.filter(each => each !== group);
    db.groupInvitations = db.groupInvitations.filter(({ groupId }) => groupId !== group.id);
    return ok();
  });

  route(app, apis.getListThreadsGroupApi, ({ query, me }) => {
    const threads = threadsOf(groupOf(db, query.groupId));
    if (query.orderBy === 'BEST') {
      // The threads arrive newest first and sort is stable, so equally popular ones stay in that
      // order.
      threads.sort((one, other) => popularity(other) - popularity(one));
    }
    return datedPage(threads, query, thread => threadRecord(backend, thread, me));
  });

  route(app, apis.getMyThreadInAGroupApi, ({ query, me }) => {
    const own = threadsOf(groupOf(db, query.groupId)).filter(({ authorId }) => authorId === me.id);
    return page(own, query, thread => threadRecord(backend, thread, me));
  });
};
