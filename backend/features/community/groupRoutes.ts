import { CATE_GROUP_DUSK_LEAF } from '@/models/ForumGroup';
import * as apis from '@/services/forum/groupApis';

import type { Routes } from '../../core/backend';
import { nextId, type Person } from '../../core/db';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { notify } from '../notifications/notify';
import { pictureName, pictureUrl } from '../pictures/links';
import { isStoredPicture } from '../pictures/pictures';

import { datedPage } from './datedPage';
import { groupOf, groupRecord } from './groups';
import type { Group, Thread } from './records';
import { deleteThreads, isRegistered, memberRecord, personById, threadRecord } from './threads';

const MAX_TITLE_LENGTH = 56;
const MAX_DESCRIPTION_LENGTH = 255;

export const groupRoutes: Routes = (app, backend) => {
  const { db } = backend;

  function ownGroupOf(groupId: unknown, me: Person): Group {
    const group = groupOf(db, groupId);
    if (group.ownerId !== me.id) {
      throw new Refusal(403, 'Chỉ người tạo hội mới có thể làm việc này');
    }
    return group;
  }

  const records = (groups: Group[], viewer: Person) => groups.map(group => groupRecord(backend, group, viewer));
  const joinedBy = (person: Person) => db.groups.filter(({ memberIds }) => memberIds.includes(person.id));

  route(app, apis.getDuskLeafGroup, ({ me }) =>
    list(
      records(
        [...db.groups].sort((one, other) => other.memberIds.length - one.memberIds.length),
        me,
      ),
    ),
  );
  route(app, apis.getGroupsSelectionApi, ({ me }) =>
    list(
      records(
        joinedBy(me).filter(({ categoryId }) => categoryId !== CATE_GROUP_DUSK_LEAF),
        me,
      ),
    ),
  );
  route(app, apis.getGroupManagementApi, ({ me }) => {
    const [created, joined] = [true, false].map(isOwn =>
      joinedBy(me).filter(({ ownerId }) => (ownerId === me.id) === isOwn),
    );
    return ok({ createdGroups: records(created!, me), joinedGroups: records(joined!, me) });
  });
  route(app, apis.getInfoGroup, ({ query, me }) => ok(groupRecord(backend, groupOf(db, query.groupId), me)));

  function checkForm({ title, description, cover }: { title?: unknown; description?: unknown; cover?: unknown }) {
    const isText = (text: unknown, maxLength: number): text is string =>
      typeof text === 'string' && !!text.trim() && text.length <= maxLength;
    if (!isText(title, MAX_TITLE_LENGTH) || !isText(description, MAX_DESCRIPTION_LENGTH)) {
      throw new Refusal(400, 'Tên hoặc mục đích của hội không hợp lệ');
    }
    const picture = pictureName(typeof cover === 'string' ? cover : '');
    if (picture && !isStoredPicture(picture)) {
      throw new Refusal(400, 'Không tìm thấy hình ảnh này');
    }
    return { title, description, cover: picture };
  }

  route(app, apis.createGroup, ({ body, me }) => {
    const form = checkForm(body);
    const id = nextId(db.groups);
    db.groups.push({ ...form, id, ownerId: me.id, memberIds: [me.id], createdAt: new Date() });
    return ok({ createdGroupId: id });
  });

  route(app, apis.updateGroup, ({ body, me }) => {
    Object.assign(ownGroupOf(body.groupId, me), checkForm(body));
    return ok();
  });

  route(app, apis.deleteGroupApi, ({ body, me }) => {
    const group = ownGroupOf(body.groupId, me);
    deleteThreads(
      db,
      db.threads.filter(({ groupId }) => groupId === group.id),
    );
    db.groups = db.groups.filter(each => each !== group);
    db.groupInvitations = db.groupInvitations.filter(({ groupId }) => groupId !== group.id);
    return ok();
  });

  route(app, apis.joinGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    group.memberIds = [...new Set([...group.memberIds, me.id])];
    return ok();
  });

  route(app, apis.leaveGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    if (group.ownerId === me.id) {
      throw new Refusal(403, 'Người tạo hội không thể rời hội');
    }
    group.memberIds = group.memberIds.filter(id => id !== me.id);
    db.groupInvitations = db.groupInvitations.filter(
      ({ groupId, personId }) => groupId !== group.id || personId !== me.id,
    );
    return ok();
  });

  const popularity = ({ likedBy, followedBy }: Thread) => likedBy.length + followedBy.length;
  const threadsOf = (group: Group) =>
    db.threads.filter(({ groupId }) => groupId === group.id).sort((one, other) => +other.createdAt - +one.createdAt);

  route(app, apis.getListThreadsGroupApi, ({ query, me }) => {
    const threads = threadsOf(groupOf(db, query.groupId));
    if (query.orderBy === 'BEST') {
      threads.sort((one, other) => popularity(other) - popularity(one));
    }
    return datedPage(threads, query, thread => threadRecord(backend, thread, me));
  });

  route(app, apis.getMyThreadInAGroupApi, ({ query, me }) => {
    const own = threadsOf(groupOf(db, query.groupId)).filter(({ authorId }) => authorId === me.id);
    return page(
      own.map(thread => threadRecord(backend, thread, me)),
      query,
    );
  });

  route(app, apis.getMemberGroup, ({ query, me }) => {
    const { ownerId, memberIds } = groupOf(db, query.groupId);
    const others = memberIds.filter(id => id !== ownerId).flatMap(id => personById(db, id) ?? []);
    return page(
      others.map(person => memberRecord(backend, person, me)),
      query,
    );
  });

  route(app, apis.getInviteGroup, ({ query, me }) => {
    const group = groupOf(db, query.groupId);
    const invited = new Set(
      db.groupInvitations.filter(({ groupId }) => groupId === group.id).map(({ personId }) => personId),
    );
    const neighbours = db.people
      .filter(person => person !== me && isRegistered(person) && !group.memberIds.includes(person.id))
      .sort(
        (one, other) => +(other.homeDistrictId === me.homeDistrictId) - +(one.homeDistrictId === me.homeDistrictId),
      );
    return page(
      neighbours.map(({ id, fullname, avatar }) => ({
        userId: id,
        fullname,
        avatar: pictureUrl(backend, avatar),
        isSent: invited.has(id),
      })),
      query,
    );
  });

  route(app, apis.submitInviteGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    if (!group.memberIds.includes(me.id)) {
      throw new Refusal(403, 'Bạn cần tham gia hội để mời hàng xóm');
    }
    const isInvited = (id: number) =>
      db.groupInvitations.some(({ groupId, personId }) => groupId === group.id && personId === id);
    const userIds: unknown[] = Array.isArray(body.userIds) ? body.userIds : [];
    const people = db.people.filter(
      ({ id }) => userIds.map(Number).includes(id) && !group.memberIds.includes(id) && !isInvited(id),
    );
    if (!userIds.length) {
      throw new Refusal(400, 'Bạn chưa chọn hàng xóm nào');
    }
    for (const { id } of people) {
      db.groupInvitations.push({ groupId: group.id, personId: id });
      notify(backend, id, {
        kind: 'FORUM_GROUP',
        title: `${me.fullname} mời bạn tham gia hội`,
        text: group.title,
        image: group.cover,
        cornerImage: me.avatar,
        data: { groupId: group.id },
      });
    }
    return { ...ok(), responseText: 'Gửi lời mời thành công' };
  });
};
