import type { UnreadNotifications } from '@/services/notifications/notificationServices';

import { ok } from '../../core/answers';
import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';

export const notificationRoutes: Routes = (app, { db }) => {
  const unseenBy = ({ id }: Person) => db.notifications.filter(({ personId, isSeen }) => personId === id && !isSeen);

  app.get('/private/notification/total-unread-notification', ({ me }) =>
    ok<UnreadNotifications>({ numberUnreadNotification: String(unseenBy(me).length) }),
  );

  app.put('/private/notification/read-all-notifications', ({ me }) => {
    for (const notification of unseenBy(me)) {
      notification.isSeen = true;
    }
    return ok();
  });
};
