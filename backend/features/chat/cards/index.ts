/*
 * Joins the sample data and the routes of request cards into one feature for the backend.
 */
import type { Feature } from '../../../core/backend';

import { cardRoutes } from './routes';
import { cardSamples } from './samples';

export const chatCardsFeature: Feature = { samples: cardSamples, routes: cardRoutes };
