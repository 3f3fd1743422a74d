import { getTotalUnreadNotificationApi, readAllNotificationApi } from '@/services/notifications/notificationApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok } from '../../core/responses';
import { route } from '../../core/route';

export const notificationRoutes: Routes = (app, { db }) => {
  const unseenBy = ({ id }: Person) => db.notifications.filter(({ personId, isSeen }) => personId === id && !isSeen);

  route(app, getTotalUnreadNotificationApi, ({ me }) => ok({ numberUnreadNotification: String(unseenBy(me).length) }));

  route(app, readAllNotificationApi, ({ me }) => {
    for (const notification of unseenBy(me)) {
      notification.isSeen = true;
    }
    return ok();
  });
};
