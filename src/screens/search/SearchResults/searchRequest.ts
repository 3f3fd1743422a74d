/*
 * Defines the paged list of search results and turns a ProductFilter into the query its service
 * receives. getRequestParams fills everything but the paging fields, which SearchQuery leaves out.
 * Attributes and prices that hold no real choice are dropped on the way.
 */
import { CateIds } from '@/models/categoryIds';
import type { ProductFilter } from '@/models/ProductFilter';
import { getSearchProductsByKey } from '@/services/product/productServices';
import type { Page, Position, SearchRequest } from '@/services/product/productTypes';
import { createFeedList } from '@/state/pagedList/createFeedList';
import { getDeepestCategory } from '@/utils/categoryConverters';

type SearchQuery = Omit<SearchRequest, keyof Page>;

const SearchKeyActionTypes = {
  ON_FIRST_LOADING: '@@searchKey/ON_FIRST_LOADING',
  LIST_REQUEST: '@@searchKey/SEARCH_KEY_REQUEST',
  LIST_SUCCESS: '@@searchKey/SEARCH_KEY_SUCCESS',
  LIST_FAILURE: '@@searchKey/SEARCH_KEY_FAILURE',
  LIST_REFRESH: '@@searchKey/SEARCH_KEY_REFRESH',
};

export const searchResultList = createFeedList<SearchQuery>({
  types: SearchKeyActionTypes,
  limit: 20,
  sendsAtDate: true,
  service: getSearchProductsByKey,
});

/** The ids 0 and -1 stand for "any". */
function isChoice(value: unknown): boolean {
  const id = (value as { id?: unknown } | null | undefined)?.id;
  // An array counts even when empty, while an object without an id does not: [] is kept and {
  // name: 'X' } is dropped.
  return Array.isArray(value) || (id != null && id !== 0 && id !== -1);
}

/** The attributes that only shoes have. The filter keeps them while another category is chosen, but shows them no more. */
const SHOES_ATTRIBUTES = ['size', 'authentic'];

function getAppendInfoData({ appendInfo, category, adId }: ProductFilter): Record<string, unknown> | undefined {
  // A chosen category decides alone; the advertisement counts only without one. With adId 7 and
  // category 1 a size is dropped, with adId 7 alone it is sent.
  const mayBeShoes = category ? category.id === CateIds.SHOSES : !!adId;
  const choices = Object.entries(appendInfo ?? {}).filter(
    ([name, value]) => isChoice(value) && (mayBeShoes || !SHOES_ATTRIBUTES.includes(name)),
  );
  // With no choice left the field is undefined, not an empty object.
  return choices.length ? Object.fromEntries(choices) : undefined;
}

/**
 * Keeps a bound of 0 but drops text, so '5' becomes undefined.
 */
const toPriceBound = (price: unknown) => (typeof price === 'number' ? price : undefined);

interface RequestSources extends Position {
  searchFilters: ProductFilter;
  keywords?: string;
}

export function getRequestParams({ searchFilters, keywords, lat, lng }: RequestSources): SearchQuery {
  const { category, shipId, fromPrice, toPrice, distance, order, negotiable, adId } = searchFilters;
  return {
    search: keywords,
    shipId,
    order: order?.key,
    negotiable,
    lat,
    lng,
    fromPrice: toPriceBound(fromPrice),
    toPrice: toPriceBound(toPrice),
    fromKm: 0,
    toKm: distance,
    catId: getDeepestCategory(category)?.id,
    appendInfo: getAppendInfoData(searchFilters),
    adId,
  };
}
