import type { Feature } from '../../core/backend';

import { invoiceRoutes } from './invoiceRoutes';

/** The sample orders come with the sample conversations. */
export const ordersFeature: Feature = { samples: () => ({ orders: [] }), routes: [invoiceRoutes] };
