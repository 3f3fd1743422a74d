import type { ProductFilter } from '@/models/ProductFilter';
import { SORT_COLLECTIONS } from '@/models/SortOption';

import { filterFromParams, isFilterActive } from './searchFilter';
import { getRequestParams } from './searchRequest';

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
    { appendInfo: { size, condition: any, brand: { name: 'X' }, ship: [] } },
    { appendInfo: { size, ship: [] } },
  ],
  ['no empty attributes', { appendInfo: { condition: any, authentic: { id: -1 }, size: null } }, {}],
  ['switches that are off', { shipId: 1, negotiable: false }, { shipId: 1, negotiable: false }],
])('a search sends %s', (_, searchFilters, sent) => {
  expect(getRequestParams({ searchFilters })).toEqual({ fromKm: 0, ...sent });
});

describe('the filter of a new search', () => {
  const sources = { held: {}, categories: [{ ...shoes, image: 'a.jpg' }], radiusKm: 3 };

  test("takes an advertisement's conditions except its category, distance and order", () => {
    const AdsConditionsPayload = { toPrice: 9, category: shoes, distance: 15, order: SORT_COLLECTIONS.NEAREST };
    expect(filterFromParams({ AdsId: 7, AdsConditionsPayload }, sources)).toEqual({ adId: 7, toPrice: 9, distance: 3 });
  });

  test("takes a suggestion's price only while no filter has been built", () => {
    const suggestion = { comeFrom: 'SEARCH', toPrice: 9, categoryId: 12 } as const;
    const built = filterFromParams({ keySearch: 'a' }, sources);
    expect(
      [{}, built].map(NewsfeedFilterParam => filterFromParams({ ...suggestion, NewsfeedFilterParam }, sources)),
    ).toEqual([
      { category: shoes, distance: 3, toPrice: 9 },
      { category: shoes, distance: 3 },
    ]);
  });
});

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
