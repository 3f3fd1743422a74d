/*
 * Answers a seller's questions about their own items: the lists on sale and awaiting approval, the
 * items that can be shared, and the sizes of both lists. The routes draw on `itemsOf`, which
 * selects by seller and status, and `page` cuts the result to the query. `sellingRecord` is shared
 * with the boost routes, so an item looks the same in both answers.
 */
import { PRODUCT_STATUS, type ProductStatus } from '@/models/ProductStatus';
import {
  getMyProductListNumberApi,
  getShareableProductsApi,
  mySellingProductList,
} from '@/services/product/productApis';
import type { SellingRecord } from '@/services/product/productTypes';

import type { Backend, Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page } from '../../core/responses';
import { route } from '../../core/route';
import { conversationsAbout } from '../chat/conversations';
import { currentDistrictId } from '../keywords/alerts';
import { pictureUrl } from '../pictures/links';
import { areaOf, priceOf } from '../products/itemRecord';
import type { Item } from '../products/records';

const ON_SALE: ProductStatus[] = [PRODUCT_STATUS.DANG_BAN];
const HIDDEN: ProductStatus[] = [
  PRODUCT_STATUS.MISSING_PROOF,
  PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET,
  PRODUCT_STATUS.BI_TU_CHOI,
];

/**
 * An item without pictures passes undefined to `pictureUrl`.
 */
export const sellingRecord = (backend: Backend, item: Item): SellingRecord => ({
  id: item.id,
  thumbImage: pictureUrl(backend, item.pictures[0]?.imageName),
  productName: item.name,
  price: priceOf(backend.db, item),
  statusId: item.statusId,
  views: item.views,
  chatCount: conversationsAbout(backend.db, item).length,
  areaText: areaOf(backend.db, item),
  sellingType: item.sellingType,
  negotiable: item.negotiable,
  rejectedReason: item.rejectedReason,
});

export const listingRoutes: Routes = (app, backend) => {
  // `filter` returns a new array, so sorting it newest first leaves the order of `db.items` alone.
  const itemsOf = (seller: Person, statuses: ProductStatus[]) =>
    backend.db.items
      .filter(({ sellerId, statusId }) => sellerId === seller.id && statuses.includes(statusId))
      .sort((one, other) => other.createdAt.getTime() - one.createdAt.getTime());

  route(app, mySellingProductList, ({ query, me }) => {
    // Any other type, or none, gives the items on sale.
    const items = itemsOf(me, query.type === 'APPROVING' ? HIDDEN : ON_SALE);
    return page(items, query, item => sellingRecord(backend, item));
  });

  route(app, getShareableProductsApi, ({ query, me }) => {
    // Narrower than the list on sale: an item in another district than the seller's current one is
    // left out.
    const shareable = itemsOf(me, ON_SALE).filter(({ districtId }) => districtId === currentDistrictId(me));
    return page(shareable, query, item => ({
      id: item.id,
      imageName: item.pictures[0]?.imageName,
      productName: item.name,
      price: priceOf(backend.db, item),
      conditionName: item.appendInfo.condition?.name,
      localeName: areaOf(backend.db, item),
      views: item.views,
    }));
  });

  // Counts with the same status lists as the list route, so the numbers agree with its two lists.
  route(app, getMyProductListNumberApi, ({ me }) =>
    ok({ selling: itemsOf(me, ON_SALE).length, approving: itemsOf(me, HIDDEN).length }),
  );
};
