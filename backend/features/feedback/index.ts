/*
 * Registers the user and desk routes for feedback, which starts out empty.
 */
import type { Feature } from '../../core/backend';

import { operatorRoutes } from './operatorRoutes';
import { feedbackRoutes } from './routes';

export const feedbackFeature: Feature = {
  samples: () => ({ feedback: [] }),
  routes: [feedbackRoutes, operatorRoutes],
};
