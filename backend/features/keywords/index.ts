/*
 * Combines keyword alerts and saved keywords in one feature.
 */
import type { Feature } from '../../core/backend';
import { neighbours } from '../accounts/samples';

import { keywordAlertRoutes, savedKeywordRoutes } from './routes';
import { keywordAlerts, savedKeywords } from './samples';

export const keywordsFeature: Feature = {
  // Both samples are built from the neighbours, so the accounts must already be in db.
  samples: db => ({ keywordAlerts: keywordAlerts(neighbours(db)), savedKeywords: savedKeywords(neighbours(db)) }),
  routes: [keywordAlertRoutes, savedKeywordRoutes],
};
