import type { Feature } from '../../core/backend';

/** The sample orders come with the sample conversations. */
export const ordersFeature: Feature = { samples: () => ({ orders: [] }) };
