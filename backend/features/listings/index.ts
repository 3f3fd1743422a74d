/*
 * Registers the listing and boost routes, and derives sample impressions from the items already in
 * `db`, starting without boosts.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';

import { boostRoutes } from './boostRoutes';
import { listingRoutes } from './routes';
import { impressions } from './samples';

export const listingsFeature: Feature = {
  samples: (db, now) => ({ impressions: impressions(db.items, now, seededRandom(1730458211)), boosts: [] }),
  routes: [listingRoutes, boostRoutes],
};
