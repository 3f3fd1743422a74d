/*
 * Joins the posting routes and the suggestion routes into one feature.
 */
import type { Feature } from '../../core/backend';

import { postingRoutes } from './routes';
import { suggestionRoutes } from './suggestionRoutes';

export const postingFeature: Feature = { routes: [postingRoutes, suggestionRoutes] };
