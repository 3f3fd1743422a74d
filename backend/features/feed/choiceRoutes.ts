import type { FavoriteCategories } from '@/services/category/categoryServices';

import { list, ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';

import { quickFilters } from './feedChoices';

/** What a person chooses to narrow his home feed. */
export const feedChoiceRoutes: Routes = (app, { db }) => {
  app.get('/public/product/getQuickFilters', () => list(quickFilters.map(({ id, name }) => ({ id, name }))));

  app.post<{ Body: Partial<FavoriteCategories> }>('/public/category/likeCategory', ({ body: { category }, me }) => {
    if (!Array.isArray(category)) {
      throw new Refusal(400, 'Loại mặt hàng không hợp lệ');
    }
    me.likeCateIds = [...new Set(category)].filter(id => db.categories.some(top => top.id === id));
    return ok({ likeCateIds: me.likeCateIds });
  });
};
