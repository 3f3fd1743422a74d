import { productListApi } from '@/services/newsfeed/newsfeedApis';
import { getDataPickGroupProductApi } from '@/services/pickGroupProduct/pickGroupProductApis';

import type { Routes } from '../../core/backend';
import { page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { placeOf } from '../locale/places';
import { findItems } from '../products/findItems';
import { itemRecord } from '../products/itemRecord';

import { feedExtras, groupLink, interleaveExtras } from './feed';
import { feedFilter } from './feedFilters';

/** Item lists that also contain advertisements and community cards. */
export const feedRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, productListApi, ({ query, person }) => {
    // Pins the list to the time of its first page, so that new items don't shift later pages.
    const atDate = query.atDate || new Date().toISOString();
    const items = findItems(db, { ...query, atDate }).filter(feedFilter(db, person, query.quickFilterId));
    const { pageable, ...response } = page(
      interleaveExtras(backend, items, feedExtras(backend, person), placeOf(query)),
      query,
    );
    return { ...response, pageable: pageable && { ...pageable, atDate } };
  });

  route(app, getDataPickGroupProductApi, ({ query }) => {
    const ad = db.advertisements.find(({ id }) => id === Number(query.adId));
    if (!ad) {
      throw new Refusal(404, 'Chương trình này đã kết thúc');
    }
    const items = ad.categoryIds.flatMap(catId => findItems(db, { catId, toPrice: ad.toPrice }));
    const response = page(
      items.map(item => itemRecord(backend, item)),
      query,
    );
    return { ...response, data: { dynamicLink: groupLink(backend, ad) } };
  });
};
