/*
 * Serves the banners, grouped by category, and the current popup. Closing the popup stores its id
 * on the person, which the popup route checks next time.
 */
import { getBannerHomeApi } from '@/services/bannerHome/bannerHomeApis';
import { closePromotionInAppApi, getPromotionInAppApi } from '@/services/promotion/promotionApis';

import type { Routes } from '../../core/backend';
import { list, ok } from '../../core/responses';
import { route } from '../../core/route';
import { pictureUrl } from '../pictures/links';

export const promotionRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, getBannerHomeApi, () => {
    // Banners without a category share the key undefined, so they form one group, sent with a null
    // cateId. The samples give two groups: six banners for the home screen and one for SHOSES.
    const categoryIds = new Set(db.events.map(({ categoryId }) => categoryId));
    return list(
      Array.from(categoryIds, cateId => ({
        cateId: cateId ?? null,
        events: db.events
          .filter(({ categoryId }) => categoryId === cateId)
          .map(({ id, picture, payload }) => ({ id, cover: pictureUrl(backend, picture, 'lg'), payload })),
      })),
    );
  });

  route(app, getPromotionInAppApi, ({ person }) => {
    // Comparing ids lets a later promotion with another id appear again.
    if (!db.promotion || !person || person.closedPromotionId === db.promotion.id) {
      return ok();
    }
    const { picture, bgColor, button } = db.promotion;
    return ok({ background: pictureUrl(backend, picture, 'lg'), bgColor, button });
  });

  route(app, closePromotionInAppApi, ({ person }) => {
    if (person) {
      person.closedPromotionId = db.promotion?.id;
    }
    return ok();
  });
};
