/*
 * Registers the routes that change who belongs to a group and who has been asked to. Membership
 * lives in each group's memberIds and invitations in the shared db.groupInvitations, and the two
 * are linked by ids alone. Joining leaves an invitation in place, whereas leaving removes it.
 */
import * as apis from '@/services/forum/groupApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { notify } from '../notifications/notify';
import { pictureUrl } from '../pictures/links';

import { groupOf } from './groups';
import type { Group } from './records';
import { isRegistered, memberRecord, personById } from './threads';

/** Joining and leaving a group, its members and invitations to it. */
export const groupMemberRoutes: Routes = (app, backend) => {
  const { db } = backend;
  const invitedTo = ({ id }: Group) =>
    db.groupInvitations.filter(({ groupId }) => groupId === id).map(({ personId }) => personId);

  route(app, apis.joinGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    // The set makes a second join harmless, as an id already present isn't added again.
    group.memberIds = [...new Set([...group.memberIds, me.id])];
    return ok();
  });

  route(app, apis.leaveGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    // Since the owner can't leave, a group doesn't end up without the member who may edit or
    // delete it.
    if (group.ownerId === me.id) {
      throw new Refusal(403, 'Người tạo hội không thể rời hội');
    }
    group.memberIds = group.memberIds.filter(id => id !== me.id);
    // Without this, submitInviteGroup would go on skipping the person as already invited, and
    // nobody could ask them back.
    db.groupInvitations = db.groupInvitations.filter(
      ({ groupId, personId }) => groupId !== group.id || personId !== me.id,
    );
    return ok();
  });

  route(app, apis.getMemberGroup, ({ query, me }) => {
    const { ownerId, memberIds } = groupOf(db, query.groupId);
    // Ids that no longer belong to a person are dropped before paging, so they leave no gaps in a
    // page.
    const others = memberIds.filter(id => id !== ownerId).flatMap(id => personById(db, id) ?? []);
    return page(others, query, person => memberRecord(backend, person, me));
  });

  route(app, apis.getInviteGroup, ({ query, me }) => {
    const group = groupOf(db, query.groupId);
    const invitedIds = invitedTo(group);
    const isNeighbour = ({ homeDistrictId }: Person) => homeDistrictId === me.homeDistrictId;
    // filter makes a new array, so sorting leaves db.people as it was. People from the viewer's
    // home district compare as 1 against 0 and move up; otherwise the stored order remains.
    const neighboursFirst = db.people
      .filter(person => person !== me && isRegistered(person) && !group.memberIds.includes(person.id))
      .sort((one, other) => Number(isNeighbour(other)) - Number(isNeighbour(one)));
    return page(neighboursFirst, query, ({ id, fullname, avatar }) => ({
      userId: id,
      fullname,
      avatar: pictureUrl(backend, avatar),
      isSent: invitedIds.includes(id),
    }));
  });

  route(app, apis.submitInviteGroup, ({ body, me }) => {
    const group = groupOf(db, body.groupId);
    if (!group.memberIds.includes(me.id)) {
      throw new Refusal(403, 'Bạn cần tham gia hội để mời hàng xóm');
    }
    const chosenIds = Array.isArray(body.userIds) ? body.userIds.map(Number) : [];
    if (!chosenIds.length) {
      throw new Refusal(400, 'Bạn chưa chọn hàng xóm nào');
    }
    const unavailableIds = [...group.memberIds, ...invitedTo(group)];
    // Going through the people rather than the chosen ids invites a person once even if the id was
    // sent twice, and passes over unknown ids. Members and those already invited are skipped
    // silently, and the answer is still a success.
    for (const { id } of db.people.filter(person => chosenIds.includes(person.id))) {
      if (unavailableIds.includes(id)) {
        continue;
      }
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
