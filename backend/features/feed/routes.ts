import { page, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { placeOf } from '../locale/places';
import { findItems, type Wishes } from '../products/findItems';
import { itemRecord } from '../products/itemRecord';

import { adRecords, feedExtras, groupLink, mix } from './feed';
import { fitsChoices } from './feedChoices';

interface Paging {
  offset?: number | string;
  limit?: number | string;
}

/** Lists in which advertisements and community cards stand among the items. */
export const feedRoutes: Routes = (app, backend) => {
  const { db } = backend;

  app.get<{ Querystring: Wishes & Paging & { quickFilterId?: string } }>('/public/product', ({ query, person }) => {
    // What comes in while somebody reads on would push the pages apart.
    const atDate = query.atDate || new Date().toISOString();
    const items = findItems(db, { ...query, atDate }).filter(fitsChoices(db, person, query.quickFilterId));
    const { pageable, ...answer } = page(mix(backend, items, feedExtras(backend, person), placeOf(query)), query);
    return { ...answer, pageable: pageable && { ...pageable, atDate } };
  });

  app.post<{ Body?: Wishes & Paging }>('/public/product/search', ({ body = {} }) =>
    page(mix(backend, findItems(db, body), adRecords(backend), placeOf(body)), body),
  );

  app.get<{ Querystring: Paging & { adId?: string } }>('/public/advertising/getPickAdsProducts', ({ query }) => {
    const ad = db.advertisements.find(({ id }) => id === Number(query.adId));
    if (!ad) {
      throw new Refusal(404, 'Chương trình này đã kết thúc');
    }
    const items = ad.categoryIds.flatMap(catId => findItems(db, { catId, toPrice: ad.toPrice }));
    const answer = page(
      items.map(item => itemRecord(backend, item)),
      query,
    );
    return { ...answer, data: { dynamicLink: groupLink(backend, ad) } };
  });
};
