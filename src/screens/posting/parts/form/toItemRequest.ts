/*
 * Turns the form's values into the request that saves an item, with the cover photo first and
 * photos that aren't uploaded left out.
 */
import type { ItemRequest } from '@/models/ItemRequest';
import { convertInfoProductToAppendInfo } from '@/utils/attributeConverters';
import { getDeepestCategory } from '@/utils/categoryConverters';

import type { ItemValues } from './itemForm';

export function toItemRequest({ generalInfo, additionalInfo, photos }: ItemValues, audioUrl?: string): ItemRequest {
  const cover = photos.find(({ isCover }) => isCover);
  // Photos are compared by identity, so the others keep their order: with B as the cover, A, B, C
  // becomes B, A, C.
  const coverFirst = cover ? [cover, ...photos.filter(photo => photo !== cover)] : photos;
  return {
    images: coverFirst.flatMap(({ takeBy, remoteSource }) =>
      remoteSource?.status === 'UPLOADED' ? { takenByMorvani: takeBy === 'CAMERA', imageName: remoteSource.url } : [],
    ),
    title: generalInfo.name?.trim() ?? '',
    price: Number(generalInfo.price) || 0,
    description: generalInfo.description,
    productCategoryId: getDeepestCategory(generalInfo.category)?.id,
    hideMakeAnOffer: !generalInfo.allowMakeOffer,
    appendInfo: convertInfoProductToAppendInfo(additionalInfo),
    audioUrl,
  };
}
