import type { Feature } from '../../core/backend';

import { profileRoutes } from './routes';

export const profileFeature: Feature = { routes: [profileRoutes] };
