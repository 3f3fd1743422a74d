/*
 * Plugs reporting into the backend, which starts with no reports.
 */
import type { Feature } from '../../core/backend';

import { reportRoutes } from './routes';

export const reportsFeature: Feature = {
  samples: () => ({ itemReports: [], userReports: [] }),
  routes: [reportRoutes],
};
