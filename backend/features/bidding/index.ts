/*
 * Bundles the auction samples and routes; the fixed seed repeats the same random draws.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { bidRoutes } from './bidRoutes';
import { biddingRoutes } from './routes';
import { auctions } from './samples';

export const biddingFeature: Feature = {
  // Needs db.items and the people to be filled first.
  samples: (db, now) => ({ auctions: auctions(now, db.items, neighbours(db), seededRandom(50153253)) }),
  routes: [biddingRoutes, bidRoutes],
};
