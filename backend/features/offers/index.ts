import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { offers } from './samples';

export const offersFeature: Feature = {
  samples: (db, now) => ({ offers: offers(now, db.items, neighbours(db), seededRandom(357122729)) }),
};
