/*
 * Converts a loaded item into the values that the item form starts with. Optional fields stay
 * undefined where the item lacks them, and photos become entries that count as uploaded already,
 * so saving can refer to them by name.
 */
import type { ProductDetailModel } from '@/models/products';
import { parseToAdditionnalInfo } from '@/utils/attributeConverters';
import { parseToParentCategoryTree } from '@/utils/categoryConverters';
import { convertImageNameToLinkImage, convertLinkImageToImageName, photoLinkOf } from '@/utils/functional/imageLinks';

import type { ItemValues } from '../parts/form/itemForm';

/**
 * The price becomes text for its input, so 90000 turns into '90000'. An item without
 * `hideMakeAnOffer` allows offers. The cover is chosen after filtering: if the first stored photo
 * has no address, the second gets index 0 and becomes the cover.
 */
export function toItemValues({ product, images }: ProductDetailModel): ItemValues {
  return {
    generalInfo: {
      name: product.productName,
      category: parseToParentCategoryTree(product.appendInfo?.subCate)?.subCates[0],
      price: product.price?.toString(),
      description: product.description,
      allowMakeOffer: !product.hideMakeAnOffer,
    },
    // An item without a category keeps its recording too.
    additionalInfo: { ...parseToAdditionnalInfo(product), sound: product.audioUrl },
    // A photo without an address can't be shown, and saving it would store an empty name.
    photos: images.filter(photoLinkOf).map(({ id, imageName, imageUrl, takenByMorvani }, index) => {
      // An empty `imageName` also falls back to the name taken from the link, hence `||` and not
      // `??`.
      const name = imageName || convertLinkImageToImageName(imageUrl ?? '');
      return {
        id: String(id),
        isCover: index === 0,
        takeBy: takenByMorvani ? 'CAMERA' : 'GALLERY',
        displayUrl: imageName ? convertImageNameToLinkImage(imageName, 'md') : imageUrl,
        remoteSource: { status: 'UPLOADED', url: name },
      };
    }),
  };
}
