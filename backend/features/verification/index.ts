/*
 * Registers both kinds of verification, starting with no checks and no mailed links.
 */
import type { Feature } from '../../core/backend';

import { emailRoutes } from './emailRoutes';
import { idRoutes } from './idRoutes';

export const verificationFeature: Feature = {
  samples: () => ({ idChecks: [], emailChecks: new Map() }),
  routes: [emailRoutes, idRoutes],
};
