/*
 * Turns the body of a create or edit request into the fields of a stored item. `itemFields` runs
 * its checks in order and the first failure throws a `Refusal` with status 400, so a caller gets a
 * full set of fields or none. Attributes are treated more leniently: a malformed one becomes
 * undefined and the request goes on. `soundPathOf` stands apart because the edit route must tell a
 * missing recording URL from an empty one.
 */
import type { AppendInfoRequest, NamedOption } from '@/models/AppendInfo';
import type { ItemRequest } from '@/models/ItemRequest';

import type { Db } from '../../core/db';
import { Refusal } from '../../core/responses';
import type { Body } from '../../core/route';
import { isStoredPicture } from '../pictures/pictures';
import { categoryPath } from '../products/categoryPath';
import type { Item } from '../products/records';

const MAX_PICTURES = 10;
const MAX_NAME_LENGTH = 72;
const MAX_DESCRIPTION_LENGTH = 1024;

type ItemFields = Pick<
  Item,
  'name' | 'description' | 'price' | 'categoryId' | 'appendInfo' | 'pictures' | 'negotiable'
>;

/**
 * The `asserts` signature narrows types for the lines after a call, so `itemFields` can use
 * `images` or `price` without casts.
 */
function check(condition: unknown, message: string): asserts condition {
  if (!condition) {
    throw new Refusal(400, message);
  }
}

/**
 * The limit counts the text as sent, including outer spaces, which are also stored.
 */
const isText = (value: unknown, maxLength: number): value is string =>
  typeof value === 'string' && !!value.trim() && value.length <= maxLength;

const optionOf = (option?: NamedOption) =>
  typeof option?.name === 'string' ? { id: Number(option.id), name: option.name } : undefined;

/**
 * A blank name gives undefined, so a `brand` of `{}` isn't stored as an empty brand.
 */
const textOf = (attribute?: { name?: string }) =>
  typeof attribute?.name === 'string' && attribute.name.trim() ? { name: attribute.name.trim() } : undefined;

/**
 * In `ship`, an entry without a name is dropped, because `flatMap` adds nothing for an empty
 * array.
 */
const attributesOf = (sent: AppendInfoRequest): Item['appendInfo'] => ({
  condition: optionOf(sent.condition),
  ship: Array.isArray(sent.ship) ? sent.ship.flatMap(option => optionOf(option) ?? []) : undefined,
  authentic: optionOf(sent.authentic),
  size: optionOf(sent.size),
  brand: textOf(sent.brand),
  height: textOf(sent.height),
  width: textOf(sent.width),
  length: textOf(sent.length),
});

/** The fields that a seller may set; throws a 400 for an invalid one. */
export function itemFields(db: Db, body: Body<ItemRequest>): ItemFields {
  const { images, title, price, description, productCategoryId: categoryId } = body;
  // The lower limit matters: `every` below is true for an empty array.
  check(Array.isArray(images) && images.length > 0 && images.length <= MAX_PICTURES, 'Mặt hàng cần từ 1 đến 10 ảnh');
  check(
    images.every(image => isStoredPicture(image?.imageName)),
    'Hình ảnh không hợp lệ',
  );
  check(isText(title, MAX_NAME_LENGTH), 'Tên mặt hàng không hợp lệ');
  // Zero is a valid price; fractions and numeric strings such as "5" are refused.
  check(typeof price === 'number' && Number.isSafeInteger(price) && price >= 0, 'Giá bán không hợp lệ');
  check(isText(description, MAX_DESCRIPTION_LENGTH), 'Thông tin mặt hàng không hợp lệ');
  check(categoryId && categoryPath(db.categories, categoryId), 'Loại mặt hàng không hợp lệ');
  return {
    name: title,
    description,
    price,
    categoryId,
    appendInfo: attributesOf(body.appendInfo ?? {}),
    pictures: images.map(({ imageName, takenByMorvani }) => ({ imageName, takenByMorvani: takenByMorvani === true })),
    negotiable: !body.hideMakeAnOffer,
  };
}

/** Keeps only the path, so that phones that reach the backend at another address can play the recording. */
export function soundPathOf({ sounds }: Db, audioUrl: unknown): string | undefined {
  if (!audioUrl) {
    return undefined;
  }
  // A URL ending in `/sounds/tune-1` gives `tune-1`; a further slash after `/sounds/` fails the
  // pattern.
  const name = typeof audioUrl === 'string' && /^https?:\/\/[^/]+\/sounds\/([\w.-]+)$/.exec(audioUrl)?.[1];
  check(name && sounds.has(name), 'Âm thanh không hợp lệ');
  return `/sounds/${name}`;
}
