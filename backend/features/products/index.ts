/*
 * Supplies the sample catalogue and joins the product routes into one feature.
 */
import type { Feature } from '../../core/backend';
import { seededRandom } from '../../core/random';
import { neighbours } from '../accounts/samples';

import { deleteRoutes } from './deleteRoutes';
import { reactionRoutes } from './reactionRoutes';
import { productRoutes } from './routes';
import { categories } from './samples/categories';
import { likes } from './samples/likes';
import { items as sampleItems } from './samples/sampleItems';

export const productsFeature: Feature = {
  samples: (db, now) => {
    // The items are made first because the likes are built from them. Each step has its own fixed
    // seed, so drawing more numbers for items doesn't shift those for likes.
    const items = sampleItems(now, neighbours(db), db.districts, seededRandom(3911322135));
    return {
      categories: categories(),
      items,
      deletedItems: [],
      likes: likes(items, neighbours(db), seededRandom(3566073757)),
    };
  },
  routes: [productRoutes, reactionRoutes, deleteRoutes],
};
