/*
 * Maps a product record to the data of a feed item, formatting price and distance as text and
 * turning the image name into a link.
 */
import type { ProductFeedData, ProductRecord } from '@/models/FeedBlock';

import { distanceFormat, pricingToK } from './formatting';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from './functional/imageLinks';

/**
 * A public offer shows its fixed text even if the record has a price. A price of 0 is still
 * formatted, since only null and undefined count as missing.
 */
function displayPrice({ sellingType, price }: ProductRecord) {
  if (sellingType === 'PUBLIC_OFFER') {
    return 'Trả giá';
  }
  return price == null ? undefined : pricingToK(price);
}

/**
 * A distance of 0 is also formatted, because the check is on the type.
 */
export const toProductFeedData = (record: ProductRecord): ProductFeedData => ({
  id: record.id,
  productName: record.productName,
  price: record.price,
  priceDisplay: displayPrice(record),
  distanceDisplay: typeof record.distance === 'number' ? distanceFormat(record.distance) : undefined,
  conditionName: record.conditionName,
  thumbImage: record.imageName ? convertImageNameToLinkImage(record.imageName, AWS_IMAGE_FOLDERS.md) : undefined,
  discountText: record.discountText,
  sellingType: record.sellingType,
  views: record.views,
  attributes: record.customInfo?.length ? record.customInfo.filter(Boolean) : undefined,
  audioUrl: record.audioUrl,
  areaText: record.areaText,
  statusId: record.statusId,
});
