import { getSuggestKeywordApi, searchProductsByKey } from '@/services/product/productApis';
import { getKeywordHistoryApi, getSuggestApi } from '@/services/search/searchApis';

import type { Routes } from '../../core/backend';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { adRecords, interleaveExtras } from '../feed/feed';
import { placeOf } from '../locale/places';
import { findItems } from '../products/findItems';
import type { Item } from '../products/records';

import { hotKeywords, recentKeywords, rememberSearch } from './history';
import { suggestSearches } from './suggestions';

export const searchRoutes: Routes = (app, backend) => {
  const { db } = backend;
  /** What each search has sent so far. It keeps its place, so that a deleted or repriced item doesn't shift later pages. */
  const sentItems = new Map<string, Item[]>();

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
    const searchKey = JSON.stringify({ ...body, offset: 0, limit: 0, atDate });
    const sent = (offset && sentItems.get(searchKey)) || [];
    const found = findItems(db, { catId: ad?.categoryIds[0], ...body, atDate });
    const unsent = found.filter(item => !sent.some(({ id }) => id === item.id));
    const items = [...sent, ...unsent];
    const records = interleaveExtras(backend, items, adRecords(backend), placeOf(body));
    const response = page(records, body);
    const pageable = { ...response.pageable!, atDate };

    // Among the records are advertisements, which have a type; an item has none.
    const sentRecords = records.slice(0, pageable.offset + pageable.limit);
    const sentCount = sentRecords.filter(({ type }) => !type).length;
    sentItems.set(searchKey, items.slice(0, sentCount));
    return { ...response, pageable };
  });

  route(app, getSuggestApi, ({ query, person }) => list(suggestSearches(db, String(query.keyword ?? ''), person)));

  route(app, getKeywordHistoryApi, ({ person }) =>
    ok({ lastKeywords: recentKeywords(db, person), hotKeywords: hotKeywords(db) }),
  );

  route(app, getSuggestKeywordApi, () => list(hotKeywords(db)));
};
