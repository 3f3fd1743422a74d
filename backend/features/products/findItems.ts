import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db } from '../../core/db';
import { distanceBetween, placeOf } from '../locale/places';

import { categoryPath, stepsOf } from './categoryPath';
import { priceOf } from './itemRecord';
import type { Item } from './records';
import { withoutMarks } from './text';

/** What a list is asked for: numbers in a body, texts in a query. */
export interface Wishes {
  search?: string;
  catId?: number | string;
  conditionId?: number | string;
  /** 2 asks for items that the seller delivers. */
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
  /** Leaves out what came after the first page was read. */
  atDate?: string;
}

/** Everybody sees what is on sale and what was sold. */
const isPublic = ({ statusId }: Item) => statusId === PRODUCT_STATUS.DANG_BAN || isSold(statusId);

const idsOf = (choice: unknown) => [choice].flat().map(each => Number((each as { id?: unknown } | undefined)?.id));
const isGiven = (wish: unknown) => wish !== undefined && wish !== '';

/** The public items that fulfil all wishes, in the order asked for. */
export function findItems(db: Db, wishes: Wishes): Item[] {
  const { catId, conditionId, shipId, negotiable, fromPrice, toPrice, fromKm, toKm, appendInfo = {}, atDate } = wishes;
  const words = withoutMarks(wishes.search ?? '')
    .split(/\s+/)
    .filter(Boolean);
  const place = placeOf(wishes);
  const farthest = toKm ?? wishes.distance;
  const away = (item: Item) => (place ? distanceBetween(place, item) : 0);
  const nameHolds = ({ name }: Item) => words.every(word => withoutMarks(name).includes(word));

  const found = db.items.filter(item => {
    const categories = stepsOf(categoryPath(db.categories, item.categoryId));
    const text = () => {
      const names = [item.name, item.appendInfo.brand?.name, ...categories.map(({ name }) => name)];
      return withoutMarks(names.join(' '));
    };
    return (
      isPublic(item) &&
      (!isGiven(atDate) || item.createdAt <= new Date(atDate!)) &&
      (!isGiven(catId) || categories.some(({ id }) => id === Number(catId))) &&
      (!isGiven(conditionId) || item.appendInfo.condition?.id === Number(conditionId)) &&
      (Number(shipId) !== 2 || idsOf(item.appendInfo.ship).includes(2)) &&
      (!negotiable || item.negotiable) &&
      (!isGiven(fromPrice) || priceOf(db, item) >= Number(fromPrice)) &&
      (!isGiven(toPrice) || priceOf(db, item) <= Number(toPrice)) &&
      (!place || !isGiven(fromKm) || away(item) >= Number(fromKm)) &&
      (!place || !isGiven(farthest) || away(item) <= Number(farthest)) &&
      Object.entries(appendInfo).every(([name, choice]) => {
        const own = idsOf(item.appendInfo[name as keyof Item['appendInfo']]);
        return idsOf(choice).some(id => own.includes(id));
      }) &&
      words.every(word => text().includes(word))
    );
  });

  const newest = (one: Item, other: Item) => other.createdAt.getTime() - one.createdAt.getTime() || other.id - one.id;
  const orders: Record<string, typeof newest> = {
    NEWEST: newest,
    NEAREST: (one: Item, other: Item) => away(one) - away(other) || newest(one, other),
    PRICE_LOW_TO_HIGH: (one: Item, other: Item) => priceOf(db, one) - priceOf(db, other) || newest(one, other),
  };
  // Without an order a name that holds the words counts for more than a category that does.
  const best = (one: Item, other: Item) => Number(nameHolds(other)) - Number(nameHolds(one)) || newest(one, other);
  return found.sort(wishes.order ? (orders[wishes.order] ?? newest) : words.length ? best : newest);
}
