import { createReducer } from '@reduxjs/toolkit';

import type { NamedOption } from '@/models/AppendInfo';
import type { PostPhotoItem } from '@/models/PostDraft';
import type { ProductDetailModel } from '@/models/products';
import type { RequestStatus } from '@/models/RequestStatus';
import { trackRequest } from '@/state/core/requestActions';

import * as actions from './actions';

interface State {
  productDetail?: ProductDetailModel;
  productDetailCopied?: ProductDetailModel;
  imagesTransferToUpload: PostPhotoItem[];
  thumbnailId?: string;
  firstLoading: boolean;
  refreshing?: boolean;
  emptyData: boolean;
  loadingStatus?: RequestStatus;
  askLoadingStatusRequest?: boolean;
  chatConversationId?: number;
  reportProductTypes: NamedOption[];
  getReportProductTypesRequestStatus?: RequestStatus;
  /** The last failure of any of the requests. */
  error?: actions.Failure;
}

const initState: State = {
  firstLoading: false,
  emptyData: false,
  reportProductTypes: [],
  imagesTransferToUpload: [],
};

const T = actions.ProductDetailActionTypes;
const settled = { firstLoading: false, refreshing: false };

export const ProductDetailState = createReducer(initState, builder => {
  builder
    .addCase(actions.OnFistLoadAction, state => ({ ...state, firstLoading: true, productDetail: undefined }))
    .addCase(actions.ProductDetailRequestAction, state => ({ ...state, error: undefined }))
    .addCase(actions.ProductDetailRefreshAction, state => ({ ...state, refreshing: true }))
    .addCase(actions.ProductDetailSuccessAction, (state, { payload: { data, ...photos } }) => ({
      ...state,
      ...settled,
      ...photos,
      productDetail: data,
      emptyData: !data?.product,
    }))
    .addCase(actions.ProductDetailFailureAction, state => ({ ...state, ...settled }))
    .addCase(actions.UpdateUserLikedProductAction, ({ productDetail }) => {
      if (productDetail?.product) {
        productDetail.product.isLiked = !productDetail.product.isLiked;
      }
    })
    .addCase(actions.UpdateFollowSellingInProductDetailAction, ({ productDetail }) => {
      const seller = productDetail?.seller;
      if (seller) {
        const isFollowing = seller.youFollowedThisUser === '0';
        seller.numberOfFollowers = (Number(seller.numberOfFollowers) || 0) + (isFollowing ? 1 : -1);
        seller.youFollowedThisUser = isFollowing ? '1' : '0';
      }
    })
    .addCase(actions.ProductDetailUnblockUserSuccessAction, state => {
      const { product, ...others } = state.productDetail ?? { product: {}, seller: {} };
      state.productDetail = { ...others, product: { ...product, isBlocked: false } } as ProductDetailModel;
    })
    .addCase(actions.ProductDetailAskAProductRequestAction, state => ({ ...state, askLoadingStatusRequest: true }))
    .addCase(actions.ProductDetailAskAProductSuccessAction, (state, { payload }) => {
      state.askLoadingStatusRequest = false;
      state.chatConversationId = payload.chatConversationId;
    })
    .addCase(actions.ProductDetailLoadReportProductTypesSuccessAction, (state, { payload }) => {
      state.reportProductTypes = payload;
    })
    .addCase(actions.ProductDetailGetAnErrorAction, (state, { payload }) => ({ ...state, error: payload }))
    .addCase(actions.CopyProductDetailAction, state => ({ ...state, productDetailCopied: state.productDetail }))
    .addCase(actions.UpdateProductDetailAgainAction, state => ({ ...state, productDetail: state.productDetailCopied }))
    .addCase(actions.ResetStateAction, () => initState);
  trackRequest(builder, T.GET_PRODUCT_DETAIL_REQUEST, 'loadingStatus', 'error');
  trackRequest(
    builder,
    T.PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_REQUEST,
    'getReportProductTypesRequestStatus',
    'error',
  );
});
