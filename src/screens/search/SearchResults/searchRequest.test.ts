/*
 * Checks what a filter turns into when it is sent, how route parameters build a filter, and when
 * the filter button is marked. The first and last parts are tables of inputs and expected results;
 * the middle one compares whole filters built from the same sources.
 */
import type { ProductFilter } from '@/models/ProductFilter';
import { SORT_COLLECTIONS } from '@/models/SortOption';

import { filterFromParams, isFilterActive } from './searchFilter';
import { getRequestParams } from './searchRequest';

/**
 * The row 'only real choices' expects a shoe size to be sent with this category, so its id must
 * equal CateIds.SHOSES.
 */
const shoes = { id: 12, name: 'Giày dép' };
const size = { id: 41, name: '41' };
const any = { id: 0, name: 'Tất cả' };

test.each<[string, object, object]>([
  ['a lower bound of 0, but no price held as text', { fromPrice: 0, toPrice: '5' }, { fromPrice: 0 }],
  [
    'the deepest category',
    { category: { ...shoes, subCate: { id: 1201, subCate: { id: 120101 } } } },
    { catId: 120101 },
  ],
  [
    'only real choices',
    { category: shoes, appendInfo: { size, condition: any, brand: { name: 'X' }, ship: [] } },
    { catId: 12, appendInfo: { size, ship: [] } },
  ],
  [
    'no shoe size with another category',
    { adId: 7, category: { id: 1, name: 'Điện thoại' }, appendInfo: { size, authentic: size, condition: size } },
    { adId: 7, catId: 1, appendInfo: { condition: size } },
  ],
  ['no shoe size without a category', { appendInfo: { size } }, {}],
  ["an advertisement's shoe size", { adId: 7, appendInfo: { size } }, { adId: 7, appendInfo: { size } }],
  ['no empty attributes', { appendInfo: { condition: any, authentic: { id: -1 }, size: null } }, {}],
  ['switches that are off', { shipId: 1, negotiable: false }, { shipId: 1, negotiable: false }],
])('a search sends %s', (_, searchFilters, sent) => {
  // toEqual ignores keys that are undefined, so a row lists only the values that are set; fromKm
  // is 0 in every request.
  expect(getRequestParams({ searchFilters })).toEqual({ fromKm: 0, ...sent });
});

describe('the filter of a new search', () => {
  // The image shows that only the id and name of a category reach the filter.
  const sources = { held: {}, categories: [{ ...shoes, image: 'a.jpg' }], radiusKm: 3 };

  test("takes an advertisement's conditions except its category, distance and order", () => {
    const AdsConditionsPayload = { toPrice: 9, category: shoes, distance: 15, order: SORT_COLLECTIONS.NEAREST };
    expect(filterFromParams({ AdsId: 7, AdsConditionsPayload }, sources)).toEqual({ adId: 7, toPrice: 9, distance: 3 });
  });

  test("takes a suggestion's price unless the carried filter has one", () => {
    const suggestion = { comeFrom: 'SEARCH', toPrice: 9, categoryId: 12 } as const;
    // Has fromPrice and toPrice as undefined keys, which would hide the suggestion's 9 if the
    // prices were not written again after the carried filter.
    const built = filterFromParams({ keySearch: 'a' }, sources);
    expect(
      [{}, built, { ...built, fromPrice: 0 }].map(NewsfeedFilterParam =>
        filterFromParams({ ...suggestion, NewsfeedFilterParam }, sources),
      ),
    ).toEqual([
      { category: shoes, distance: 3, toPrice: 9 },
      { category: shoes, distance: 3, toPrice: 9 },
      { category: shoes, distance: 3, fromPrice: 0 },
    ]);
  });
});

// The radius is 3, so distance 3 counts as unset and 5 as a choice. A price of 0 counts too, since
// hasPrice tests the type and not the value.
test.each<[ProductFilter, boolean]>([
  [{}, false],
  [{ distance: 3, order: { key: 'NEWEST', value: '' }, negotiable: true, appendInfo: { size } }, false],
  [{ distance: 5 }, true],
  [{ toPrice: 0 }, true],
  [{ shipId: 1 }, true],
  [{ order: SORT_COLLECTIONS.PRICE_LOW_TO_HIGH }, true],
])('the filter %j marks its button: %s', (filter, isActive) => {
  expect(isFilterActive(filter, 3)).toBe(isActive);
});
