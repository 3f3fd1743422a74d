import type { ContentProductDetailModel } from '@/models/products';
import { checked } from '@/services/checked';
import { getProductDetail_v2 } from '@/services/product/productServices';
import { unusableAnswer } from '@/services/unusableAnswer';

/** Loads an item for what it says about the user's own marks. */
export async function loadProduct(productId: number): Promise<ContentProductDetailModel> {
  const { data } = await checked(getProductDetail_v2)({ productId });
  if (!data?.product) {
    throw unusableAnswer();
  }
  return data.product;
}
