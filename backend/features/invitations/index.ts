/*
 * Plugs the invitation routes into the backend, without sample data.
 */
import type { Feature } from '../../core/backend';

import { invitationRoutes } from './routes';

export const invitationsFeature: Feature = { routes: [invitationRoutes] };
