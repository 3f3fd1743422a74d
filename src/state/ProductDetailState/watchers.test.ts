import { ApiError } from '@/models/ApiError';
import { getProductDetail, makeAnOfferApi, productListSimillar } from '@/services/product/productApis';
import { ProductListSimillarRequestAction } from '@/state/ProductListSimillarState/actions';
import { backend, dispatch, getState, setState, startWatchers, toasts, wait } from '@/testing';

import * as actions from './actions';

beforeEach(startWatchers);

test("loads an item from the user's district, and flips its like and its seller's follow", async () => {
  setState({ MyProfile: { locales: [{ id: 1, shortName: 'Quận 1', lat: 10, lng: 106, isCurrent: true }] } });
  dispatch(actions.OnFistLoadAction(), actions.ProductDetailRequestAction({ productId: 7 }));
  await wait();
  expect(backend.lastCall(getProductDetail).query).toEqual({ productId: 7, lat: 10, lng: 106 });
  const seller = { id: 3, numberOfFollowers: '12', youFollowedThisUser: '0' };
  await backend.lastCall(getProductDetail).reply({ data: { product: { id: 7 }, seller, images: [{ id: 1 }] } });

  dispatch(actions.UpdateUserLikedProductAction(), actions.UpdateFollowSellingInProductDetailAction());
  expect(getState().ProductDetailState).toMatchObject({
    loadingStatus: 'SUCCESS',
    firstLoading: false,
    imagesTransferToUpload: [{ id: '1' }],
    productDetail: { product: { isLiked: true }, seller: { numberOfFollowers: 13, youFollowedThisUser: '1' } },
  });
});

test('a failed offer says why', async () => {
  backend.on(makeAnOfferApi, new ApiError(400, 'Giá quá thấp'));
  dispatch(actions.ProductDetailMakeOfferAction({ productId: 7, amount: 1, comeFrom: 'CHAT_SCREEN' }));
  await wait();
  expect(backend.lastCall(makeAnOfferApi).body).toEqual({ productId: 7, amount: 1 });
  expect(toasts()).toEqual(['Giá quá thấp']);
});

test('a new request for similar items empties the old ones', async () => {
  setState({ ProductListSimillarState: { productListSimillar: [{ id: 1 }] } });
  dispatch(ProductListSimillarRequestAction({ productId: 7, offset: 0, limit: 10 }));
  await wait();
  expect(getState().ProductListSimillarState).toMatchObject({ loadingStatus: 'REQUEST', productListSimillar: [] });
  await backend.lastCall(productListSimillar).reply();
  expect(getState().ProductListSimillarState).toMatchObject({ loadingStatus: 'SUCCESS', emptyData: true });
});
