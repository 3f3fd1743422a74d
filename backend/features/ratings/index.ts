/*
 * Adds the rating routes and sample ratings; fixed seeds repeat the same draws, with a separate
 * generator for badges.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { ratingRoutes } from './routes';
import { ratings } from './samples';

export const ratingsFeature: Feature = {
  samples: (db, now) => ({ ratings: ratings(now, neighbours(db), seededRandom(637963133), seededRandom(2918530127)) }),
  routes: [ratingRoutes],
};
