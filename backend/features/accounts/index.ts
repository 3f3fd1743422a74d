/*
 * Plugs accounts into the backend with sample people, no pending codes, and the sign-in, sign-up
 * and conversion routes.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';

import { convertRoutes } from './convertRoutes';
import { people } from './samples';
import { signInRoutes } from './signInRoutes';
import { signUpRoutes } from './signUpRoutes';

export const accountsFeature: Feature = {
  // The fixed seed repeats the same random draws at each start, while the dates move with `now`.
  samples: (db, now) => ({ people: people(db, now, seededRandom(2021)), codes: [] }),
  routes: [signInRoutes, signUpRoutes, convertRoutes],
};
