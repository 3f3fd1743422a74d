/*
 * Registers the endpoints for categories and filter options, item details, the voice feed, similar
 * items, a seller's items and favourites. Lists of items mostly start from the shared search, are
 * narrowed or reordered here, and are turned into list records only for paging. Signed-in users
 * are optional when reading details, but liking and listing favourites work on the person making
 * the request.
 */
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

import type { Backend, Routes } from '../../core/backend';
import { list, ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { placeOf } from '../locale/places';
import { notify } from '../notifications/notify';
import { pictureUrl } from '../pictures/links';

import { categoryPath, flattenPath } from './categoryPath';
import { findItems } from './findItems';
import { itemDetail } from './itemDetail';
import { itemRecord } from './itemRecord';
import { conditions, shippings } from './options';
import type { Category, Item } from './records';

/** Finds an item by id or slug; throws a 404 if there is none. */
export function itemOf({ db }: Backend, reference: unknown): Item {
  // Takes the digits at the end, if they are the whole reference or follow a hyphen: both "42" and
  // "ghe-go-42" give 42. Otherwise the result is NaN, which equals no id and so leads to the 404.
  const id = Number(/(?:^|-)(\d+)$/.exec(String(reference ?? ''))?.[1]);
  const item = db.items.find(each => each.id === id);
  if (!item) {
    throw new Refusal(404, 'Mặt hàng không còn tồn tại');
  }
  return item;
}

export const productRoutes: Routes = (app, backend) => {
  // Handlers should read lists as `db.items` or `db.likes` on each request, because some code
  // replaces the arrays and a list kept in a variable here would go stale.
  const { db } = backend;

  // Replaces stored image names with links at every level, on copies, so the database keeps the
  // plain names. A category without subcategories comes out with an empty list.
  const withPictures = (categories: Category[] = []): Category[] =>
    categories.map(({ image, subCates, ...category }) => ({
      ...category,
      image: pictureUrl(backend, image),
      subCates: withPictures(subCates),
    }));
  route(app, getCategoriesApi, () => list(withPictures(db.categories)));
  route(app, productConditions, () => list(conditions));
  route(app, getShippingStatus, () => list(shippings));

  for (const api of [getProductDetail, getProductDetailBySlug]) {
    route(app, api, ({ query, person }) => {
      const item = itemOf(backend, query.productId);
      // Visitors who aren't signed in and the seller's own visits don't count as views.
      if (person && person.id !== item.sellerId) item.views += 1;
      return ok(itemDetail(backend, item, person, placeOf(query)));
    });
  }

  // The voice feed requests one item at a time, passing the id of the previous one.
  route(app, getNextAudioDetailApi, ({ query, person }) => {
    const { lat, lng, distance, audio, productId } = query;
    // Query values are text, hence the comparison with 'true'. Without that flag, items without a
    // recording are included too.
    const items = findItems(db, { lat, lng, distance }).filter(({ audioUrl }) => audioUrl || audio !== 'true');
    // Without a previous id this is -1, so the feed starts at the first item. After the item at
    // index 4 it continues with index 5, and past the end there is no data.
    const last = items.findIndex(({ id }) => id === Number(productId));
    // A previous item that has left the list also gives -1. Ending the feed then avoids starting
    // over and repeating what was played.
    const isLastGone = !!productId && last < 0;
    const next = isLastGone ? undefined : items[last + 1];
    return ok(next && itemDetail(backend, next, person, placeOf(query)));
  });

  route(app, productListSimillar, ({ query }) => {
    const item = itemOf(backend, query.productId);
    const pathIds = (id: number) => flattenPath(categoryPath(db.categories, id)).map((step: CategoryPath) => step.id);
    const own = pathIds(item.categoryId);
    // Counts the category ids that both paths contain. Zero drops the other item, and a higher
    // count, meaning a closer category, sorts earlier.
    const sharedDepth = ({ categoryId }: Item) => pathIds(categoryId).filter(id => own.includes(id)).length;
    const similar = findItems(db, {})
      .filter(other => other !== item && sharedDepth(other))
      .sort((one, other) => sharedDepth(other) - sharedDepth(one));
    return page(similar, query, other => itemRecord(backend, other));
  });

  route(app, getSellingProductOfSellerApi, ({ query }) => {
    // A missing or non-numeric user id becomes NaN and gives an empty page.
    const items = findItems(db, {}).filter(({ sellerId }) => sellerId === Number(query.userId));
    return page(items, query, item => itemRecord(backend, item, placeOf(query)));
  });

  route(app, didUserLikeProductApi, ({ body, me }) => {
    const { id, name, sellerId, pictures } = itemOf(backend, body.productId);
    // Leaves out this person's like of this item. If that makes the list shorter, the like
    // existed, and storing the shorter list removes it.
    const others = db.likes.filter(({ personId, itemId }) => personId !== me.id || itemId !== id);
    const wasLiked = others.length < db.likes.length;
    // New likes must go at the end, because the favourites list relies on that order to show the
    // newest first.
    db.likes = wasLiked ? others : [...db.likes, { personId: me.id, itemId: id }];
    if (!wasLiked && sellerId !== me.id) {
      const image = pictures[0]?.imageName;
      notify(backend, sellerId, {
        kind: 'NEW_FOLLOWER_PRODUCT',
        title: 'Có người quan tâm mặt hàng của bạn',
        text: `${me.fullname} đã lưu "${name}" vào danh sách yêu thích.`,
        image,
        cornerImage: me.avatar,
        data: { productId: id, productName: name, thumbImage: image },
      });
    }
    return ok();
  });

  // Likes of items that are no longer in the database are skipped. Both endpoints below use this
  // list, so the number agrees with what is shown. Reversing is harmless to the stored likes, as
  // it works on a new array.
  const favouritesOf = (id: number) =>
    db.likes
      .filter(({ personId }) => personId === id)
      .flatMap(({ itemId }) => db.items.find(item => item.id === itemId) ?? [])
      .reverse();
  route(app, getFavoriteProductListApi, ({ query, me }) =>
    page(favouritesOf(me.id), query, item => itemRecord(backend, item, placeOf(query))),
  );
  route(app, getFavoriteProductNumberApi, ({ me }) => ok(favouritesOf(me.id).length));
};
