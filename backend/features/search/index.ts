/*
 * Adds search to the backend, with past searches by the sample people.
 */
import type { Feature } from '../../core/backend';

import { searchRoutes } from './routes';
import { pastSearches } from './samples';

export const searchFeature: Feature = {
  samples: db => ({ pastSearches: pastSearches(db.people) }),
  routes: [searchRoutes],
};
