/*
 * Registers the upload and proof routes, and seeds `db.sounds` with generated tunes.
 */
import type { Feature } from '../../core/backend';

import { proofRoutes } from './proofRoutes';
import { uploadRoutes } from './routes';
import { sampleSounds } from './tunes';

export const uploadsFeature: Feature = {
  samples: () => ({ sounds: sampleSounds() }),
  routes: [uploadRoutes, proofRoutes],
};
