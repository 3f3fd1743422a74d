import type { CategoryEvents, PromotionPopup } from '@/models/Promotion';

import { list, ok } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { pictureLink } from '../pictures/links';

export const promotionRoutes: Routes = (app, backend) => {
  const { db } = backend;

  app.get('/public/profile/loadEvents', () => {
    const categoryIds = new Set(db.events.map(({ categoryId }) => categoryId));
    return list<CategoryEvents>(
      Array.from(categoryIds, cateId => ({
        cateId: cateId ?? null,
        events: db.events
          .filter(({ categoryId }) => categoryId === cateId)
          .map(({ id, picture, payload }) => ({ id, cover: pictureLink(backend, picture, 'lg'), payload })),
      })),
    );
  });

  app.get('/public/promotion/loadPromotionPopup', ({ person }) => {
    if (!db.promotion || !person || person.closedPromotionId === db.promotion.id) {
      return ok();
    }
    const { picture, bgColor, button } = db.promotion;
    return ok<PromotionPopup>({ background: pictureLink(backend, picture, 'lg'), bgColor, button });
  });

  app.post('/public/promotion/closePromotionPopup', ({ person }) => {
    if (person) {
      person.closedPromotionId = db.promotion?.id;
    }
    return ok();
  });
};
