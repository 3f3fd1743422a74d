/*
 * Flattens an advert or a product into one record with a fixed list of fields. Adverts keep their
 * fields as they come; other records are converted first and typed 'NORMAL'.
 */
import type { AdRecord, ProductRecord } from '@/models/FeedBlock';
import { modelOf } from '@/models/products';
import { isSold } from '@/models/ProductStatus';

import { toProductFeedData } from './toProductFeedData';

/** A feed entry as one flat record. */
export class ProductModel extends modelOf(
  'id',
  'extractId',
  'type',
  'adType',
  'adId',
  'layoutFormat',
  'thumbImage',
  'dynamicLink',
  'advertisingName',
  'payload2',
  'productName',
  'price',
  'priceDisplay',
  'distanceDisplay',
  'conditionName',
  'discountText',
  'sellingType',
  'views',
  'attributes',
  'audioUrl',
  'areaText',
  'isSold',
) {
  constructor(record?: AdRecord | (ProductRecord & { thumbImage?: string }), extractId?: string) {
    // `extractId` comes last, so the argument replaces the record's own, even when undefined.
    // Without a record it is dropped.
    super(record && { ...(record.type === 'ADS' ? record : toNormalFields(record)), extractId });
  }
}

/**
 * The record's own `thumbImage` steps in only where the converted one is undefined, not null.
 */
function toNormalFields(record: ProductRecord & { thumbImage?: string }) {
  const { thumbImage = record.thumbImage, ...data } = toProductFeedData(record);
  return { ...data, thumbImage, type: 'NORMAL', isSold: isSold(record.statusId) };
}
