/*
 * Registers the device routes and an initially empty push token map.
 */
import type { Feature } from '../../core/backend';

import { deviceRoutes } from './routes';

export const devicesFeature: Feature = {
  samples: () => ({ pushTokens: new Map() }),
  routes: [deviceRoutes],
};
