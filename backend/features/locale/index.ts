/*
 * Registers the locale routes and fills `db.districts` with the sample districts.
 */
import type { Feature } from '../../core/backend';

import { localeRoutes } from './routes';
import { districts } from './samples';

export const localeFeature: Feature = {
  samples: () => ({ districts: districts() }),
  routes: [localeRoutes],
};
