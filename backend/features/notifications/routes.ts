/*
 * Answers requests about a person's own notification list and settings. Entries keep stored
 * picture names, and toRecord turns them into URLs on the way out. The two marks are independent:
 * isSeen feeds the unread count, while clickedAt is set by opening one entry or by marking the
 * whole list.
 */
import type { NotificationRecord } from '@/models/NotificationRecord';
import * as apis from '@/services/notifications/notificationApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { isFollowing } from '../follow/follows';
import { pictureUrl } from '../pictures/links';

import { settingsOf, withPictureUrls } from './notify';
import type { Notification } from './records';

export const notificationRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // filter makes a new array of the stored objects, so marking an entry changes the database,
  // while reversing the result leaves the stored order alone.
  const entriesOf = ({ id }: Person) => db.notifications.filter(({ personId }) => personId === id);
  const unseenBy = (person: Person) => entriesOf(person).filter(({ isSeen }) => !isSeen);

  // `following` is looked up at each request, so it is current even in an old entry; without a
  // followerId it stays undefined.
  function toRecord(entry: Notification): NotificationRecord {
    const { id, personId, typeName, title, imageLeft, imageRight, data, createdAt, clickedAt } = entry;
    return {
      id,
      typeName,
      title,
      imageLeft: pictureUrl(backend, imageLeft, 'sm'),
      imageRight: pictureUrl(backend, imageRight, 'sm'),
      createdAt: createdAt.toISOString(),
      clickedAt: clickedAt?.toISOString(),
      data: {
        ...withPictureUrls(backend, data),
        following: data.followerId ? isFollowing(db, personId, data.followerId) : undefined,
      },
    };
  }

  route(app, apis.getNotificationsApi, ({ query, me }) => page(entriesOf(me).reverse(), query, toRecord));

  route(app, apis.getTotalUnreadNotificationApi, ({ me }) =>
    ok({ numberUnreadNotification: String(unseenBy(me).length) }),
  );

  route(app, apis.readAllNotificationApi, ({ me }) => {
    unseenBy(me).forEach(entry => (entry.isSeen = true));
    return ok();
  });

  route(app, apis.clickAllNotificationApi, ({ me }) => {
    entriesOf(me).forEach(entry => (entry.clickedAt ??= new Date()));
    return ok();
  });

  route(app, apis.maskAsReadANotificationApi, ({ body, me }) => {
    // The id of somebody else's entry isn't found here and gets the same 404 as one that doesn't
    // exist.
    const entry = entriesOf(me).find(({ id }) => id === Number(body.notificationId));
    if (!entry) {
      throw new Refusal(404, 'Không tìm thấy thông báo');
    }
    entry.clickedAt ??= new Date();
    return ok();
  });

  route(app, apis.getNotificationSettingsApi, ({ me }) => ok(settingsOf(me)));

  route(app, apis.updateNotificationSettingsApi, ({ body, me }) => {
    // The body wins over saved values and those over the defaults, so a request may send one
    // setting and keep the other. An explicit null isn't filled in and is refused below.
    const { settingAskMessageNotification, settingFollowNotification } = { ...settingsOf(me), ...body };
    if ([settingAskMessageNotification, settingFollowNotification].some(value => typeof value !== 'boolean')) {
      throw new Refusal(400, 'Cài đặt thông báo không hợp lệ');
    }
    me.notificationSettings = { settingAskMessageNotification, settingFollowNotification };
    return ok();
  });
};
