/*
 * Joins the chat's sample data and its HTTP and socket routes into one feature for the backend.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';

import { inboxRoutes } from './inboxRoutes';
import { chatRoutes } from './routes';
import { chatSamples } from './samples';
import { chatSearchRoutes } from './searchRoutes';
import { chatSocketRoutes } from './socketRoutes';

export const chatFeature: Feature = {
  // The fixed seed makes the random draws repeat from run to run.
  samples: (db, now) => chatSamples(db, now, seededRandom(1815290477)),
  routes: [chatRoutes, chatSocketRoutes, inboxRoutes, chatSearchRoutes],
};
