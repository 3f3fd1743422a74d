import type { Feature } from '../../core/backend';

import { notificationRoutes } from './routes';
import { notifications } from './samples';

export const notificationsFeature: Feature = {
  samples: db => ({ notifications: notifications(db.follows) }),
  routes: [notificationRoutes],
};
