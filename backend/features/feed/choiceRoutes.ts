import { sendFavoriteCategoriesApi } from '@/services/category/categoryApis';
import { getQuickFilterOptionsApi } from '@/services/newsfeed/newsfeedApis';

import { list, ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { route } from '../../core/route';

import { quickFilters } from './feedChoices';

/** What a person chooses to narrow his home feed. */
export const feedChoiceRoutes: Routes = (app, { db }) => {
  route(app, getQuickFilterOptionsApi, () => list(quickFilters.map(({ id, name }) => ({ id, name }))));

  route(app, sendFavoriteCategoriesApi, ({ body: { category }, me }) => {
    if (!Array.isArray(category)) {
      throw new Refusal(400, 'Loại mặt hàng không hợp lệ');
    }
    me.likeCateIds = [...new Set(category)].filter(id => db.categories.some(top => top.id === id));
    return ok({ likeCateIds: me.likeCateIds });
  });
};
