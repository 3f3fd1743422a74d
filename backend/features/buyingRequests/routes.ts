/*
 * Lists what people want to buy and lets a signed-in person join or leave the buyers of a request.
 * The likes and the buyer count are both derived from buyerIds.
 */
import {
  type BuyingRequest,
  getBoostSellApi,
  likeBoostSellApi,
  unLikeBoostSellApi,
} from '@/services/buyingRequest/buyingRequestApis';

import type { Routes } from '../../core/backend';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';

export const buyingRequestRoutes: Routes = (app, { db }) => {
  // Guests may read the list too; for them isLiked is false.
  route(app, getBoostSellApi, ({ query, person }) => {
    const requests = db.wantedItems
      .filter(({ categoryId }) => !query.cateId || categoryId === Number(query.cateId))
      .map(({ id, title, description, price, imageName, buyerIds }): BuyingRequest => ({
        id,
        description,
        price,
        imageName,
        imageText: title,
        isLiked: !!person && buyerIds.includes(person.id),
        buyerNumber: buyerIds.length,
      }));
    return page(requests, query);
  });

  // Both actions share one handler, and the api object itself tells them apart.
  for (const api of [likeBoostSellApi, unLikeBoostSellApi]) {
    route(app, api, ({ body, person }) => {
      const wanted = db.wantedItems.find(({ id }) => id === body.id);
      if (!person) throw new Refusal(401, 'Vui lòng đăng nhập');
      if (!wanted) throw new Refusal(404, 'Nhu cầu mua không còn tồn tại');
      // Removing the person first makes repeated likes harmless: if 7 likes a request with buyers
      // [4, 7], the list becomes [4] and then [4, 7] again.
      const others = wanted.buyerIds.filter(id => id !== person.id);
      wanted.buyerIds = api === likeBoostSellApi ? [...others, person.id] : others;
      return ok({ number: wanted.buyerIds.length });
    });
  }
};
