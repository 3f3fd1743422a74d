import type { Feature } from '../../core/backend';

import { saleRoutes } from './routes';

// The samples come with the notifications about them. Their buyers have rated them, or each launch would ask for that.
export const salesFeature: Feature = { samples: () => ({ sales: [] }), routes: [saleRoutes] };
