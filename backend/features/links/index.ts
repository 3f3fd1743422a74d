/*
 * Registers the route that resolves short links as a backend feature.
 */
import type { Feature } from '../../core/backend';

import { linkRoutes } from './routes';

export const linksFeature: Feature = { routes: [linkRoutes] };
