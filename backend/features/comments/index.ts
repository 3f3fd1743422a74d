/*
 * Bundles the comment routes with sample comments, whose random choices start from a fixed seed.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { commentRoutes } from './routes';
import { itemComments } from './samples';

export const commentsFeature: Feature = {
  samples: (db, now) => ({ itemComments: itemComments(db.items, neighbours(db), now, seededRandom(1804289383)) }),
  routes: [commentRoutes],
};
