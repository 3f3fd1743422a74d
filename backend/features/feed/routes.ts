/*
 * Serves the home feed and the item list behind an advertisement. For the feed, items are found,
 * filtered and possibly boosted, then mixed with extras and only then paged, so extras count
 * towards the page limit. Impressions are counted after paging, for the items on that page alone.
 */
import { productListApi } from '@/services/newsfeed/newsfeedApis';
import { getDataPickGroupProductApi } from '@/services/pickGroupProduct/pickGroupProductApis';

import type { Routes } from '../../core/backend';
import { page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { boostedFirst, countImpressions } from '../listings/impressions';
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
    const found = findItems(db, { ...query, atDate }).filter(feedFilter(db, person, query.quickFilterId));
    // A boost doesn't upset an order by price or distance.
    const items = (query.order || 'NEWEST') === 'NEWEST' ? boostedFirst(db, found) : found;
    const records = interleaveExtras(backend, items, feedExtras(backend, person), placeOf(query));
    const { pageable, ...response } = page(records, query);
    // Cards and advertisements become false here, so a card's id can't be mistaken for an item's.
    const shownIds = response.dataArray?.map(record => 'productName' in record && record.id);
    const shownItems = items.filter(({ id }) => shownIds?.includes(id));
    countImpressions(db, shownItems, person);
    // Returns the pinned time, which the client must send back with later pages to keep the list
    // stable.
    return { ...response, pageable: pageable && { ...pageable, atDate } };
  });

  route(app, getDataPickGroupProductApi, ({ query }) => {
    // A missing or non-numeric adId becomes NaN, which equals no id and leads to the 404.
    const ad = db.advertisements.find(({ id }) => id === Number(query.adId));
    if (!ad) {
      throw new Refusal(404, 'Chương trình này đã kết thúc');
    }
    // Results stay grouped by category, in the advertisement's order.
    const items = ad.categoryIds.flatMap(catId => findItems(db, { catId, toPrice: ad.toPrice }));
    const response = page(items, query, item => itemRecord(backend, item));
    return { ...response, data: { dynamicLink: groupLink(backend, ad) } };
  });
};
