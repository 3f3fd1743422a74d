/*
 * Translates attributes between the backend's format and that of the forms. Both ways the category
 * picks the shape: condition and shipping are common to all, while shoes, bags and clothes add
 * their own. Some names change on the way, such as `condition` to `quality` and `authentic` to
 * `originality`.
 */
import type { AppendInfo, AppendInfoRequest } from '@/models/AppendInfo';
import { isBagsCustomizeInfo, isClothesCustomizeInfo, isShoesCustomizeInfo } from '@/models/categoryIds';
import type { AdditionalInfo } from '@/models/PostDraft';

import { getDeepestCategory } from './categoryConverters';

/**
 * { name: '30' } gives 30; without a name the result is undefined rather than 0 or NaN.
 */
const readSize = (size?: { name: string } | null) => (size?.name ? Number(size.name) : undefined);

/**
 * 30 and '30' both give { name: '30' }; zero, NaN and text that is no number give undefined.
 */
const writeSize = (centimetres?: number | string) => (Number(centimetres) ? { name: String(centimetres) } : undefined);

/** An item's attributes in the forms' format; undefined for an item without a category. */
export function parseToAdditionnalInfo(
  item?: { appendInfo?: AppendInfo | null; audioUrl?: string | null } | null,
): AdditionalInfo | undefined {
  // The empty fallback lets a missing item or a null `appendInfo` end at the check of `id` below.
  const { subCate, brand, condition, ship, authentic, size, height, width, length } = item?.appendInfo ?? {};
  const id = getDeepestCategory(subCate)?.id;
  if (!id) {
    return undefined;
  }
  const common = { id, quality: condition, shipping: ship, sound: item?.audioUrl ?? undefined };
  if (isShoesCustomizeInfo(id)) {
    return { ...common, brand: brand?.name, originality: authentic, size };
  }
  if (isBagsCustomizeInfo(id)) {
    return {
      ...common,
      brand: brand?.name,
      height: readSize(height),
      width: readSize(width),
      length: readSize(length),
    };
  }
  return isClothesCustomizeInfo(id) ? { ...common, brand: brand?.name } : common;
}

/** Keeps only the attributes that the category has. */
export function convertInfoProductToAppendInfo(info?: AdditionalInfo): AppendInfoRequest | undefined {
  if (!info) {
    return undefined;
  }
  const { height, width, length } = info;
  // `id` and `sound` aren't carried over into the request.
  const common = { condition: info.quality, ship: info.shipping };
  const brand = { name: info.brand };
  if (isShoesCustomizeInfo(info)) {
    return { ...common, brand, authentic: info.originality, size: info.size };
  }
  if (isBagsCustomizeInfo(info)) {
    return { ...common, brand, height: writeSize(height), width: writeSize(width), length: writeSize(length) };
  }
  return isClothesCustomizeInfo(info) ? { ...common, brand } : common;
}
