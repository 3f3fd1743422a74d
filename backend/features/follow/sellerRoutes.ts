/*
 * Serves two lists built from the items now on sale: those of followed sellers, mixed with extras,
 * and a ranking of sellers near the requested place. sellerRecord combines a person with their
 * items, ratings and trades, and the ranking then filters and sorts on the fields it computed.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { getProductsOfUserFollowedApi, getSellersNearMeApi } from '@/services/product/productApis';
import type { NearbySeller } from '@/services/product/productTypes';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { list, page } from '../../core/responses';
import { route } from '../../core/route';
import { adRecords, interleaveExtras } from '../feed/feed';
import { distanceBetween, type Place, placeOf } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { findItems } from '../products/findItems';
import type { Item } from '../products/records';
import { followersOf, ratingOf, tradesOf } from '../ratings/reputation';

const MAX_SUGGESTIONS = 10;
const NEARBY_KM = 10;

/** Items from followed sellers, and nearby sellers to suggest. */
export const sellerRoutes: Routes = (app, backend) => {
  const { db } = backend;
  // A function, so that each request sees the current items.
  const onSale = () => findItems(db, {}).filter(({ statusId }) => statusId === PRODUCT_STATUS.DANG_BAN);

  route(app, getProductsOfUserFollowedApi, ({ query, me }) => {
    const items = onSale().filter(({ sellerId }) => followersOf(db, sellerId).includes(me.id));
    // Extras are mixed in before paging, so they count towards the page's limit and offset.
    return page(interleaveExtras(backend, items, adRecords(backend), placeOf(query)), query);
  });

  // The distance is that of the seller's nearest item. It stays undefined without a place, and is
  // Infinity for a seller with no items, whom the caller filters out by saleNumber.
  const sellerRecord = ({ id, avatar, fullname }: Person, items: Item[], from?: Place) => {
    const { sellNumber, buyNumber } = tradesOf(db, id);
    return {
      userId: id,
      avatar: pictureUrl(backend, avatar),
      fullname,
      ...ratingOf(db, id),
      saleNumber: items.length,
      soldNumber: sellNumber,
      buyNumber,
      thumbs: items.slice(0, 3).map(({ pictures }) => pictureUrl(backend, pictures[0]?.imageName)),
      distance: from && Math.min(...items.map(item => distanceBetween(from, item))),
    } satisfies NearbySeller;
  };

  route(app, getSellersNearMeApi, ({ query, person }) => {
    const items = onSale();
    // Weighs the average by the number of ratings: 4.5 from 10 ratings gives 45 and ranks above 5
    // from 3, which gives 15.
    const starsOf = ({ rating, numberOfRating }: ReturnType<typeof sellerRecord>) => rating * numberOfRating;
    // Without a known person nobody is left out. A missing distance counts as 0, so without a
    // place every seller with items passes the distance limit.
    const sellers = db.people
      .filter(({ id }) => id !== person?.id)
      .map(seller => {
        const ownItems = items.filter(({ sellerId }) => sellerId === seller.id);
        return sellerRecord(seller, ownItems, placeOf(query));
      })
      .filter(({ saleNumber, distance = 0 }) => saleNumber && distance <= NEARBY_KM)
      .sort((one, other) => starsOf(other) - starsOf(one));
    // Cut only after sorting, so that the best-rated sellers remain.
    return list(sellers.slice(0, MAX_SUGGESTIONS));
  });
};
