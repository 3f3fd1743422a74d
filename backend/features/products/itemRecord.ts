/*
 * Builds the short record that lists show for an item. The price and area come from the database,
 * the recording's link from the backend's own address, and the discount and tags from the item
 * alone. Callers pass a starting place only when they want a distance.
 */
import type { ProductRecord } from '@/models/FeedBlock';

import type { Backend } from '../../core/backend';
import type { Db } from '../../core/db';
import { auctionOf, currentPrice } from '../bidding/auctions';
import { distanceBetween, type Place } from '../locale/places';

import type { Item } from './records';

/**
 * An item's stored price counts only while it has no auction, so code that shows a price should go
 * through here.
 */
export function priceOf(db: Db, item: Item): number {
  const auction = auctionOf(db, item);
  return auction ? currentPrice(auction) : item.price;
}

export const areaOf = ({ districts }: Db, { districtId }: Item) =>
  districts.find(({ id }) => id === districtId)?.shortName;

/**
 * A sample's path is resolved against the backend's address, while a full URL passes through
 * unchanged.
 */
export const soundUrl = ({ url }: Backend, { audioUrl }: Item) => audioUrl && new URL(audioUrl, url).href;

/** The discount from the price when new; shown only from 10%. */
function discountOf({ price, regularPrice, sellingType }: Item) {
  // With a price of 340.000 against 500.000 new, this gives 32. A missing or zero regular price
  // gives 0, which avoids dividing by it.
  const percent = sellingType === 'PRIVATE' && regularPrice ? Math.round((1 - price / regularPrice) * 100) : 0;
  // The limit applies to the rounded figure, so 9.6% still shows as 10%. A price above the regular
  // one is negative and shows nothing.
  return percent >= 10 ? `${percent}%` : undefined;
}

/**
 * The size has to stay first, because the search tests read it from the first tag. Dimensions
 * appear only when height, width and length are all present.
 */
function tagsOf({ appendInfo: { size, brand, height, width, length } }: Item) {
  const dimensions = [height, width, length].flatMap(dimension => dimension?.name ?? []);
  return [size && `Size ${size.name}`, dimensions.length === 3 && `${dimensions.join('x')} cm`, brand?.name].filter(
    tag => typeof tag === 'string',
  );
}

/** An item's list record, with the distance measured from `from`. */
export const itemRecord = (backend: Backend, item: Item, from?: Place): ProductRecord => ({
  id: item.id,
  productName: item.name,
  price: priceOf(backend.db, item),
  distance: from && distanceBetween(from, item),
  conditionName: item.appendInfo.condition?.name,
  imageName: item.pictures[0]?.imageName,
  discountText: discountOf(item),
  sellingType: item.sellingType,
  views: item.views,
  customInfo: tagsOf(item),
  audioUrl: soundUrl(backend, item),
  areaText: areaOf(backend.db, item),
  statusId: item.statusId,
});
