/*
 * Registers the route that stores listens, starting with an empty list.
 */
import type { Feature } from '../../core/backend';

import { listenRoutes } from './routes';

export const listensFeature: Feature = {
  samples: () => ({ listens: [] }),
  routes: [listenRoutes],
};
