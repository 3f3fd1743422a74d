import { productListApi } from '@/services/newsfeed/newsfeedApis';
import { getDataPickGroupProductApi } from '@/services/pickGroupProduct/pickGroupProductApis';
import { searchProductsByKey } from '@/services/product/productApis';

import { page, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';
import { route } from '../../core/route';
import { placeOf } from '../locale/places';
import { findItems } from '../products/findItems';
import { itemRecord } from '../products/itemRecord';

import { adRecords, feedExtras, groupLink, mix } from './feed';
import { fitsChoices } from './feedChoices';

/** Lists in which advertisements and community cards stand among the items. */
export const feedRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, productListApi, ({ query, person }) => {
    // What comes in while somebody reads on would push the pages apart.
    const atDate = query.atDate || new Date().toISOString();
    const items = findItems(db, { ...query, atDate }).filter(fitsChoices(db, person, query.quickFilterId));
    const { pageable, ...answer } = page(mix(backend, items, feedExtras(backend, person), placeOf(query)), query);
    return { ...answer, pageable: pageable && { ...pageable, atDate } };
  });

  route(app, searchProductsByKey, ({ body }) =>
    page(mix(backend, findItems(db, body), adRecords(backend), placeOf(body)), body),
  );

  route(app, getDataPickGroupProductApi, ({ query }) => {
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
