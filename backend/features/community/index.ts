import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { communityRoutes } from './routes';
import { groups, threads } from './samples';

export const communityFeature: Feature = {
  samples: (db, now) => ({
    groups: groups(now, neighbours(db), seededRandom(1696159667)),
    threads: threads(now, neighbours(db), seededRandom(3192866895)),
  }),
  routes: [communityRoutes],
};
