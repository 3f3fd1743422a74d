/*
 * Registers the product list and feed choice routes, and supplies the sample advertisements they
 * draw on.
 */
import type { Feature } from '../../core/backend';

import { feedChoiceRoutes } from './choiceRoutes';
import { feedRoutes } from './routes';
import { advertisements } from './samples';

export const feedFeature: Feature = {
  samples: () => ({ advertisements: advertisements() }),
  routes: [feedRoutes, feedChoiceRoutes],
};
