/*
 * Assembles the offers feature from sample data and three groups of routes. A fixed seed makes the
 * random draws for the sample offers repeat from one start to the next.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { auctionListRoutes } from './auctionListRoutes';
import { publicOfferRoutes, receiptRoutes } from './routes';
import { bidderReceipts, offers } from './samples';

export const offersFeature: Feature = {
  samples: (db, now) => ({
    offers: offers(now, db.items, neighbours(db), seededRandom(357122729)),
    receipts: bidderReceipts(db),
  }),
  routes: [receiptRoutes, publicOfferRoutes, auctionListRoutes],
};
