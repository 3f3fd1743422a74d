/*
 * Lists the quick filters for the home feed and saves the viewer's favourite categories, which the
 * feed's predicate reads on later requests.
 */
import { sendFavoriteCategoriesApi } from '@/services/category/categoryApis';
import { getQuickFilterOptionsApi } from '@/services/newsfeed/newsfeedApis';

import type { Routes } from '../../core/backend';
import { list, ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';

import { quickFilters } from './feedFilters';

/** The home feed's quick filters and favourite categories. */
export const feedChoiceRoutes: Routes = (app, { db }) => {
  route(app, getQuickFilterOptionsApi, () => list(quickFilters.map(({ id, name }) => ({ id, name }))));

  route(app, sendFavoriteCategoriesApi, ({ body: { category }, me }) => {
    if (!Array.isArray(category)) {
      throw new Refusal(400, 'Loại mặt hàng không hợp lệ');
    }
    // Removes duplicates and ids that aren't top-level categories, keeping the order: [12, 4, 12,
    // 777] becomes [12, 4]. An empty array clears the choice.
    me.likeCateIds = [...new Set(category)].filter(id => db.categories.some(top => top.id === id));
    return ok({ likeCateIds: me.likeCateIds });
  });
};
