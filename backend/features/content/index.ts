/*
 * Registers the content routes and supplies their initial records: fresh content blocks, no
 * confirmations and the app configuration.
 */
import type { Feature } from '../../core/backend';

import { appConfig } from './appConfig';
import { contentBlocks } from './contentBlocks';
import { contentRoutes } from './routes';

export const contentFeature: Feature = {
  samples: () => ({ contentBlocks: contentBlocks(), confirmedBlocks: [], appConfig: appConfig() }),
  routes: [contentRoutes],
};
