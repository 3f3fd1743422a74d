import type { Feature } from '../../core/backend';

import { saleRoutes } from './routes';

// No samples: an unrated sale would greet its buyer with the confirmation at every launch.
export const salesFeature: Feature = { samples: () => ({ sales: [] }), routes: [saleRoutes] };
