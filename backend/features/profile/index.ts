/*
 * Joins the user's own profile, account changes and the public view of others into one feature.
 */
import type { Feature } from '../../core/backend';

import { accountRoutes } from './accountRoutes';
import { publicProfileRoutes } from './publicRoutes';
import { profileRoutes } from './routes';

export const profileFeature: Feature = { routes: [profileRoutes, accountRoutes, publicProfileRoutes] };
