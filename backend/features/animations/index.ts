/*
 * Adds the intro animation route to the backend, without sample data.
 */
import type { Feature } from '../../core/backend';

import { animationRoutes } from './routes';

export const animationsFeature: Feature = { routes: [animationRoutes] };
