/*
 * Registers the notification routes, with sample notifications drawn from the data already in
 * `db`.
 */
import type { Feature } from '../../core/backend';

import { notificationRoutes } from './routes';
import { notifications } from './samples';

export const notificationsFeature: Feature = {
  samples: (db, now) => ({ notifications: notifications(db, now) }),
  routes: [notificationRoutes],
};
