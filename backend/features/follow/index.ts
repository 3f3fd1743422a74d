/*
 * Joins the follow and seller routes with sample follows among the neighbours.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { followRoutes } from './routes';
import { follows } from './samples';
import { sellerRoutes } from './sellerRoutes';

export const followFeature: Feature = {
  // The fixed seed keeps the sample follows the same from start to start.
  samples: db => ({ follows: follows(neighbours(db), seededRandom(3866242889)) }),
  routes: [followRoutes, sellerRoutes],
};
