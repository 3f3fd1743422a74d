/*
 * Lets a seller delete an item unless one of its orders still has the result `NONE`. The item
 * moves to `deletedItems`, where its id still counts when a new item gets one.
 */
import { deleteASellingProductApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { resultOf } from '../orders/orders';

import { itemOf } from './routes';

export const deleteRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, deleteASellingProductApi, ({ body, me }) => {
    const item = itemOf(backend, body.productId);
    if (item.sellerId !== me.id) {
      throw new Refusal(403, 'Bạn chỉ có thể xoá mặt hàng của mình');
    }
    if (db.orders.some(order => order.itemId === item.id && resultOf(order) === 'NONE')) {
      throw new Refusal(409, 'Mặt hàng này đang có đơn hàng chưa hoàn tất');
    }
    // This makes a new array, so code must read `db.items` afresh; a reference held from before
    // still contains the item.
    db.items = db.items.filter(other => other !== item);
    db.deletedItems.push(item);
    return ok();
  });
};
