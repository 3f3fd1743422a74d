/*
 * Joins the order routes into one feature and starts its orders, checkouts and transfers as empty
 * lists, ready for other code to fill.
 */
import type { Feature } from '../../core/backend';

import { invoiceRoutes } from './invoiceRoutes';
import { operatorRoutes } from './operatorRoutes';
import { paymentRoutes } from './paymentRoutes';
import { stepRoutes } from './stepRoutes';

/** The sample orders come with the sample conversations. */
export const ordersFeature: Feature = {
  samples: () => ({ orders: [], checkouts: [], transfers: [] }),
  routes: [invoiceRoutes, paymentRoutes, stepRoutes, operatorRoutes],
};
