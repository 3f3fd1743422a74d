/*
 * Bundles the buying requests' routes with sample data, drawn from a fixed seed so that the random
 * draws repeat.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { buyingRequestRoutes } from './routes';
import { wantedItems } from './samples';

export const buyingRequestsFeature: Feature = {
  samples: db => ({ wantedItems: wantedItems(neighbours(db), seededRandom(2648113907)) }),
  routes: [buyingRequestRoutes],
};
