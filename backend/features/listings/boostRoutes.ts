/*
 * Lets sellers push their own items to the front of the feed and read how often those were shown.
 * A boost is a record appended to `db.boosts`; `runningBoostOf` decides from the seller's latest
 * record whether it still runs, and `countImpressions` uses it up.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { boostAProductApi, getBoostProcessingApi, getBoostStatisticOfProductApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { itemOf } from '../products/routes';

import { DAY_MS, dayOf, runningBoostOf } from './impressions';
import { sellingRecord } from './routes';

const FREE_BOOSTS = 3;
const CHART_DAYS = 7;

/**
 * Gives 0 for an empty list, so an item without history or boosts has totals of 0.
 */
const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/**
 * `day` already includes the Vietnam offset, so the date is read in UTC; local getters could shift
 * it. Day 0 gives "1/1".
 */
function labelOf(day: number): string {
  const date = new Date(day * DAY_MS);
  return `${date.getUTCDate()}/${date.getUTCMonth() + 1}`;
}

export const boostRoutes: Routes = (app, backend) => {
  const { db } = backend;

  // Finished and replaced boosts count too, so a seller with two records has 3 - 2 = 1 left.
  const boostsLeft = (seller: Person) =>
    FREE_BOOSTS - db.boosts.filter(({ sellerId }) => sellerId === seller.id).length;

  function ownItem(seller: Person, productId: unknown) {
    const item = itemOf(backend, productId);
    if (item.sellerId !== seller.id) throw new Refusal(403, 'Đây không phải mặt hàng của bạn');
    return item;
  }

  route(app, getBoostProcessingApi, ({ me }) => ({
    ...ok(),
    data: { numberOfBoost: boostsLeft(me) },
    dataArray: db.items
      .filter(item => item.sellerId === me.id && runningBoostOf(db, item))
      .map(item => sellingRecord(backend, item)),
  }));

  // The check for a running boost comes before the quota, so repeating the request for the third
  // boost still succeeds.
  route(app, boostAProductApi, ({ body, me }) => {
    const item = ownItem(me, body.productId);
    if (item.statusId !== PRODUCT_STATUS.DANG_BAN) throw new Refusal(400, 'Chỉ có thể đẩy tin cho mặt hàng đang bán');
    // A repeated request, as after a lost response, costs no second boost.
    if (runningBoostOf(db, item)) return ok();
    if (boostsLeft(me) <= 0) throw new Refusal(400, 'Bạn đã hết lượt đẩy tin');
    // Being last in the list makes this the running boost and ends the seller's previous one.
    db.boosts.push({ sellerId: me.id, itemId: item.id, impressions: 0 });
    return ok();
  });

  route(app, getBoostStatisticOfProductApi, ({ query, me }) => {
    const item = ownItem(me, query.productId);
    const history = db.impressions.filter(({ itemId }) => itemId === item.id);
    // The chart ends today: if today is day 20000, it starts at 19994, and index 6 is today.
    const firstDay = dayOf(new Date()) - CHART_DAYS + 1;
    // The totals cover the whole history, so they can exceed the sum of the seven bars.
    return ok({
      chart: Array.from({ length: CHART_DAYS }, (_, index) => ({
        xAsix: labelOf(firstDay + index),
        impressions: history.find(({ day }) => day === firstDay + index)?.count ?? 0,
      })),
      totalImpression: sum(history.map(({ count }) => count)),
      paidImpression: sum(db.boosts.filter(({ itemId }) => itemId === item.id).map(({ impressions }) => impressions)),
      isBoosting: !!runningBoostOf(db, item),
    });
  });
};
