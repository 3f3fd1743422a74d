import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Random } from '../../core/random';
import type { Item } from '../products/records';

import { dayOf } from './impressions';
import type { DailyImpressions } from './records';

const DAYS_KEPT = 10;

/** Every view of an item on sale came from a few impressions, spread over its latest days. */
export const impressions = (items: Item[], now: Date, random: Random): DailyImpressions[] =>
  items
    .filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN)
    .flatMap(({ id, views, createdAt }) => {
      const days = Math.min(DAYS_KEPT, dayOf(now) - dayOf(createdAt) + 1);
      return Array.from({ length: days }, (_, daysAgo) => ({
        itemId: id,
        day: dayOf(now) - daysAgo,
        count: Math.ceil((views / days) * random.between(2, 6)),
      }));
    });
