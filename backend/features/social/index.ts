/*
 * Registers the social routes as one backend feature, without samples.
 */
import type { Feature } from '../../core/backend';

import { socialRoutes } from './routes';

export const socialFeature: Feature = { routes: [socialRoutes] };
