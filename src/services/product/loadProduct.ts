import type { ContentProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { unusableAnswer } from '@/services/unusableAnswer';

import { getProductDetail_v2 } from './productServices';

/** Loads an item's own record, to see how it stands now. */
export async function loadProduct(productId: number): Promise<ContentProductDetailModel> {
  const { data } = await checked(getProductDetail_v2)({ productId });
  if (!data?.product) {
    throw unusableAnswer();
  }
  return data.product;
}
