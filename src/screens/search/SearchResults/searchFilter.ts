import type { CategoryItem } from '@/models/CategoryItem';
import type { PriceRange, ProductFilter } from '@/models/ProductFilter';
import type { SearchResultsParams } from '@/models/routes/search';

const FALLBACK_DISTANCE_KM = 5;

interface FilterSources {
  categories: CategoryItem[];
  radiusKm: number;
}

const hasPrice = ({ fromPrice, toPrice }: PriceRange) => typeof fromPrice === 'number' || typeof toPrice === 'number';

/** Unset prices and order are kept as keys, so that they override the parameters of the next search too. */
export function filterFromParams(params: SearchResultsParams, { categories, radiusKm }: FilterSources): ProductFilter {
  const { comeFrom, categoryId, fromPrice, toPrice, AdsId, AdsConditionsPayload, NewsfeedFilterParam } = params;
  const carried = comeFrom === 'SEARCH' ? NewsfeedFilterParam : undefined;
  const category = categories.find(({ id }) => id === categoryId);
  return {
    fromPrice,
    toPrice,
    adId: AdsId,
    ...AdsConditionsPayload,
    order: undefined,
    ...carried,
    // The price of a picked suggestion.
    ...(carried && !hasPrice(carried) && { fromPrice, toPrice }),
    category: category ? { id: category.id, name: category.name } : carried?.category,
    distance: radiusKm,
  };
}

/** Keeps only what the filter modal edits, which drops the advertisement. */
export function filterFromModal(result: ProductFilter): ProductFilter {
  const { category, fromPrice, toPrice, order, shipId, appendInfo, distance, negotiable } = result;
  return {
    category,
    fromPrice,
    toPrice,
    order,
    shipId,
    appendInfo,
    negotiable,
    distance: distance || FALLBACK_DISTANCE_KM,
  };
}

export function isFilterActive(filter: ProductFilter, radiusKm: number): boolean {
  const { category, distance = radiusKm, order, shipId } = filter;
  return Boolean(category || distance !== radiusKm || hasPrice(filter) || (order && order.key !== 'NEWEST') || shipId);
}
