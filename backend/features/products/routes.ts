import type { CategoryPath } from '@/models/AppendInfo';
import {
  didUserLikeProductApi,
  getCategoriesApi,
  getFavoriteProductListApi,
  getFavoriteProductNumberApi,
  getNextAudioDetailApi,
  getProductDetail,
  getProductDetailBySlug,
  getSellingProductOfSellerApi,
  productConditions,
  productListSimillar,
} from '@/services/product/productApis';
import { getShippingStatus } from '@/services/shipping/shippingApis';

import { list, ok, page, Refusal } from '../../core/answers';
import type { Backend, Routes } from '../../core/backend';
import { route } from '../../core/route';
import { placeOf } from '../locale/places';
import { pictureLink } from '../pictures/links';

import { categoryPath, stepsOf } from './categoryPath';
import { findItems } from './findItems';
import { itemDetail } from './itemDetail';
import { itemRecord } from './itemRecord';
import { conditions, shippings } from './options';
import type { Category, Item } from './records';

/** The item that a call names, by its number or by the end of its link. */
export function itemOf({ db }: Backend, reference: unknown): Item {
  const id = Number(/(?:^|-)(\d+)$/.exec(String(reference ?? ''))?.[1]);
  const item = db.items.find(each => each.id === id);
  if (!item) {
    throw new Refusal(404, 'Mặt hàng không còn tồn tại');
  }
  return item;
}

export const productRoutes: Routes = (app, backend) => {
  const { db } = backend;

  const withPictures = (categories: Category[] = []): Category[] =>
    categories.map(({ image, subCates, ...category }) => ({
      ...category,
      image: pictureLink(backend, image),
      subCates: withPictures(subCates),
    }));
  route(app, getCategoriesApi, () => list(withPictures(db.categories)));
  route(app, productConditions, () => list(conditions));
  route(app, getShippingStatus, () => list(shippings));

  for (const api of [getProductDetail, getProductDetailBySlug]) {
    route(app, api, ({ query, person }) => {
      const item = itemOf(backend, query.productId);
      if (person && person.id !== item.sellerId) item.views += 1;
      return ok(itemDetail(backend, item, person, placeOf(query)));
    });
  }

  // The voice feed asks for one item after the other, each after the one that it has shown.
  route(app, getNextAudioDetailApi, ({ query, person }) => {
    const { lat, lng, distance, audio, productId } = query;
    const items = findItems(db, { lat, lng, distance }).filter(({ audioUrl }) => audioUrl || audio !== 'true');
    const last = items.findIndex(({ id }) => id === Number(productId));
    const next = productId && last < 0 ? undefined : items[last + 1];
    return ok(next && itemDetail(backend, next, person, placeOf(query)));
  });

  route(app, productListSimillar, ({ query }) => {
    const item = itemOf(backend, query.productId);
    const steps = (id: number) => stepsOf(categoryPath(db.categories, id)).map((step: CategoryPath) => step.id);
    const own = steps(item.categoryId);
    const nearness = ({ categoryId }: Item) => steps(categoryId).filter(id => own.includes(id)).length;
    const similar = findItems(db, {})
      .filter(other => other !== item && nearness(other))
      .sort((one, other) => nearness(other) - nearness(one));
    return page(
      similar.map(other => itemRecord(backend, other)),
      query,
    );
  });

  route(app, getSellingProductOfSellerApi, ({ query }) => {
    const items = findItems(db, {}).filter(({ sellerId }) => sellerId === Number(query.userId));
    return page(
      items.map(item => itemRecord(backend, item, placeOf(query))),
      query,
    );
  });

  route(app, didUserLikeProductApi, ({ body, me }) => {
    const { id } = itemOf(backend, body.productId);
    const others = db.likes.filter(({ personId, itemId }) => personId !== me.id || itemId !== id);
    const wasLiked = others.length < db.likes.length;
    db.likes = wasLiked ? others : [...db.likes, { personId: me.id, itemId: id }];
    return ok();
  });

  const favouritesOf = (id: number) =>
    db.likes
      .filter(({ personId }) => personId === id)
      .flatMap(({ itemId }) => db.items.find(item => item.id === itemId) ?? [])
      .reverse();
  route(app, getFavoriteProductListApi, ({ query, me }) =>
    page(
      favouritesOf(me.id).map(item => itemRecord(backend, item, placeOf(query))),
      query,
    ),
  );
  route(app, getFavoriteProductNumberApi, ({ me }) => ok(favouritesOf(me.id).length));
};
