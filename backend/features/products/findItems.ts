import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db } from '../../core/db';
import { distanceBetween, placeOf } from '../locale/places';

import { categoryPath, flattenPath } from './categoryPath';
import { priceOf } from './itemRecord';
import type { Item } from './records';
import { isLike, startsLike, wordsOf } from './text';

/** Numeric filters arrive as numbers in a body and as strings in a query. */
export interface ItemFilters {
  search?: string;
  catId?: number | string;
  conditionId?: number | string;
  /** 2 selects items that the seller delivers. */
  shipId?: number | string;
  negotiable?: boolean;
  fromPrice?: number | string;
  toPrice?: number | string;
  lat?: number | string;
  lng?: number | string;
  fromKm?: number | string;
  toKm?: number | string;
  distance?: number | string;
  appendInfo?: Record<string, unknown>;
  order?: string;
  /** Excludes items created after the first page was loaded. */
  atDate?: string;
}

const isPublic = ({ statusId }: Item) => statusId === PRODUCT_STATUS.DANG_BAN || isSold(statusId);

/** The ids of one option or of a list of them. */
const idsOf = (choice: unknown) => [choice].flat().map(each => Number((each as { id?: unknown } | undefined)?.id));
const isGiven = (value: unknown) => value !== undefined && value !== '';

/** Whether a number is within two limits, each of which may be missing. */
const isBetween = (value: number, min: unknown, max: unknown) =>
  (!isGiven(min) || value >= Number(min)) && (!isGiven(max) || value <= Number(max));

/** The words of an item's name, brand and categories, and its description's hashtags. */
function searchWordsOf(db: Db, { name, appendInfo, categoryId, description }: Item): string[] {
  const categories = flattenPath(categoryPath(db.categories, categoryId)).map(category => category.name);
  const hashtags = wordsOf(description).filter(word => word.startsWith('#'));
  return [...wordsOf([name, appendInfo.brand?.name, ...categories].join(' ')), ...hashtags];
}

/** Matches whole words, so that "bàn" doesn't find "bằng"; a word that no item has counts as the start of one. */
function keywordMatcher(db: Db, search = '') {
  const tests = wordsOf(search).map(typed => {
    const isWhole = db.items.some(item => searchWordsOf(db, item).some(word => isLike(word, typed)));
    return (word: string) => (isWhole ? isLike : startsLike)(word, typed);
  });
  return (words: string[]) => tests.length > 0 && tests.every(test => words.some(test));
}

/** The public items that match all filters, in the requested order. */
export function findItems(db: Db, filters: ItemFilters): Item[] {
  const { catId, conditionId, shipId, negotiable, fromPrice, toPrice, fromKm, toKm, appendInfo = {}, atDate } = filters;
  const search = filters.search?.trim();
  const matches = keywordMatcher(db, search);
  const place = placeOf(filters);
  const distanceKm = (item: Item) => (place ? distanceBetween(place, item) : 0);
  const nameMatches = ({ name }: Item) => matches(wordsOf(name));

  const found = db.items.filter(item => {
    const categories = flattenPath(categoryPath(db.categories, item.categoryId));
    return (
      isPublic(item) &&
      (!isGiven(atDate) || item.createdAt <= new Date(atDate!)) &&
      (!isGiven(catId) || categories.some(({ id }) => id === Number(catId))) &&
      (!isGiven(conditionId) || item.appendInfo.condition?.id === Number(conditionId)) &&
      (Number(shipId) !== 2 || idsOf(item.appendInfo.ship).includes(2)) &&
      (!negotiable || item.negotiable) &&
      isBetween(priceOf(db, item), fromPrice, toPrice) &&
      (!place || isBetween(distanceKm(item), fromKm, toKm ?? filters.distance)) &&
      Object.entries(appendInfo).every(([name, choice]) => {
        const own = idsOf(item.appendInfo[name as keyof Item['appendInfo']]);
        return idsOf(choice).some(id => own.includes(id));
      }) &&
      (!search || matches(searchWordsOf(db, item)))
    );
  });

  const newest = (one: Item, other: Item) => other.createdAt.getTime() - one.createdAt.getTime() || other.id - one.id;
  const orders: Record<string, typeof newest> = {
    NEWEST: newest,
    NEAREST: (one, other) => distanceKm(one) - distanceKm(other) || newest(one, other),
    PRICE_LOW_TO_HIGH: (one, other) => priceOf(db, one) - priceOf(db, other) || newest(one, other),
  };
  // By default, a match in the name ranks above a match in the brand or category.
  const byRelevance = (one: Item, other: Item) =>
    Number(nameMatches(other)) - Number(nameMatches(one)) || newest(one, other);
  const defaultOrder = search ? byRelevance : newest;
  return found.sort(filters.order ? (orders[filters.order] ?? newest) : defaultOrder);
}
