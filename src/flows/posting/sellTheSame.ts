/*
 * Turns the product being viewed into the starting fields of a new post, then hands them to the
 * camera flow, which passes them on to the form with the photos taken.
 */
import type { PostDescriptionInfo } from '@/models/PostDraft';
import type { ContentProductDetailModel } from '@/models/products';
import { parseToAdditionnalInfo } from '@/utils/attributeConverters';
import { parseToParentCategoryTree } from '@/utils/categoryConverters';

import { takePhotosOfNewPost } from './startPost';

/**
 * A missing `hideMakeAnOffer` leaves offers allowed, and a product without a price or category
 * leaves those fields undefined.
 */
const draftOf = ({ productName, price, description, appendInfo, hideMakeAnOffer }: ContentProductDetailModel) =>
  ({
    name: productName,
    price: price?.toString(),
    description,
    category: parseToParentCategoryTree(appendInfo?.subCate)?.subCates[0],
    allowMakeOffer: !hideMakeAnOffer,
    // Only the attributes: the recording is the other seller's voice.
    additionalInfo: parseToAdditionnalInfo({ appendInfo }),
  }) satisfies PostDescriptionInfo;

/** Posts an item like `product`. */
export const sellTheSame = (product: ContentProductDetailModel): void => takePhotosOfNewPost(draftOf(product));
