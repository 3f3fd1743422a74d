/*
 * Adds the promotion routes and fills the db with sample banners.
 */
import type { Feature } from '../../core/backend';

import { promotionRoutes } from './routes';
import { events } from './samples';

export const promotionsFeature: Feature = {
  samples: () => ({ events: events() }),
  routes: [promotionRoutes],
};
