/*
 * Offers the picture routes to the backend as one feature.
 */
import type { Feature } from '../../core/backend';

import { pictureRoutes } from './pictures';

export const picturesFeature: Feature = { routes: [pictureRoutes] };
