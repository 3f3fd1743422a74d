import { getSuggestKeywordApi, searchProductsByKey } from '@/services/product/productApis';
import { getKeywordHistoryApi, getSuggestApi } from '@/services/search/searchApis';

import type { Routes } from '../../core/backend';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { adRecords, interleaveExtras } from '../feed/feed';
import { placeOf } from '../locale/places';
import { findItems } from '../products/findItems';

import { hotKeywords, recentKeywords, rememberSearch } from './history';
import { suggestSearches } from './suggestions';

export const searchRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, searchProductsByKey, ({ body, person }) => {
    const { search = '', adId, offset } = body;
    if (typeof search !== 'string') {
      throw new Refusal(400, 'Từ khoá không hợp lệ');
    }
    if (person && !offset) {
      rememberSearch(db, person, search);
    }
    // An advertisement decides the category until the user asks for something else.
    const ad = search.trim() ? undefined : db.advertisements.find(({ id }) => id === adId);
    // Pins the list to the time of its first page, so that new items don't shift later pages.
    const atDate = body.atDate || new Date().toISOString();
    const items = findItems(db, { catId: ad?.categoryIds[0], ...body, atDate });
    const { pageable, ...response } = page(interleaveExtras(backend, items, adRecords(backend), placeOf(body)), body);
    return { ...response, pageable: pageable && { ...pageable, atDate } };
  });

  route(app, getSuggestApi, ({ query, person }) => list(suggestSearches(db, String(query.keyword ?? ''), person)));

  route(app, getKeywordHistoryApi, ({ person }) =>
    ok({ lastKeywords: recentKeywords(db, person), hotKeywords: hotKeywords(db) }),
  );

  route(app, getSuggestKeywordApi, () => list(hotKeywords(db)));
};
