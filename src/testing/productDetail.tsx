import type { ContentProductDetailModel, ProductDetailModel } from '@/models/products';
import type { RouteParams } from '@/models/routes';
import { ProductDetail } from '@/screens/product/ProductDetail/ProductDetail';
import { getProductDetail } from '@/services/product/productApis';

import { backend, getState, renderScreen } from '.';

export const VIEWER_ID = 15;

/** The answer for a fixed-price item of another user, with three photos of which the second is an actual one. */
export const itemAnswer = (product?: Partial<ContentProductDetailModel>, rest?: Partial<ProductDetailModel>) => ({
  data: {
    product: { id: 7, productName: 'Ghế sofa', price: 1500000, sellingType: 'PRIVATE', statusId: 3, ...product },
    seller: { id: 3, fullname: 'Thu Hà' },
    images: [1, 2, 3].map(id => ({ id, imageName: `${id}.jpg`, takenByMorvani: id === 2 })),
    ...rest,
  } satisfies ProductDetailModel,
});

/** Opens the screen; without an `answer` its request stays pending. */
export function openItem(answer?: ReturnType<typeof itemAnswer>, params?: Partial<RouteParams['ProductDetail']>) {
  if (answer) {
    backend.on(getProductDetail, answer);
  }
  return renderScreen(<ProductDetail />, {
    name: 'ProductDetail',
    params: { productId: 7, ...params },
    state: { MyProfile: { userProfile: { ...getState().MyProfile.userProfile, id: VIEWER_ID } } },
  });
}
