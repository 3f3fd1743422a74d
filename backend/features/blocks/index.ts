/*
 * Registers the block routes and starts with nobody blocked.
 */
import type { Feature } from '../../core/backend';

import { blockRoutes } from './routes';

export const blocksFeature: Feature = {
  samples: () => ({ blocks: [] }),
  routes: [blockRoutes],
};
