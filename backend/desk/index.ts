/*
 * Plugs the desk's API and file routes into the backend, with starting values for the remote
 * config and store version.
 */
import { version } from '../../package.json';
import type { Feature } from '../core/backend';

import { fileRoutes } from './fileRoutes';
import { deskRoutes } from './routes';

export const deskFeature: Feature = {
  samples: () => ({
    remoteConfig: { minimumVersion: '0.1.0', maintenance: { maintaining: false, title: '', message: '' } },
    storeVersion: version,
  }),
  routes: [deskRoutes, fileRoutes],
};
