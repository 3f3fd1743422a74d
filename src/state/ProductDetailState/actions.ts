import { createAction } from '@reduxjs/toolkit';

import type { ApiError } from '@/models/ApiError';
import type { NamedOption } from '@/models/AppendInfo';
import type { PostPhotoItem } from '@/models/PostDraft';
import type { ProductDetailModel } from '@/models/products';
import type { WithProductId } from '@/services/product/productTypes';
import { actionTypes } from '@/utils/actionTypes';

export const ProductDetailActionTypes = actionTypes('@@ProductDetail/', [
  'ON_FIRST_LOADING',
  'GET_PRODUCT_DETAIL_REQUEST',
  'GET_PRODUCT_DETAIL_SUCCESS',
  'GET_PRODUCT_DETAIL_FAILURE',
  'GET_PRODUCT_DETAIL_REFRESH',
  'USER_LIKE_PRODUCT_REQUEST',
  'UPDATE_USER_LIKED_PRODUCT',
  'UPDATE_FOLLOW_SELLING_IN_PRODUCT_DETAIL',
  'PRODUCT_DETAIL_ASK_REQUEST',
  'PRODUCT_DETAIL_ASK_SUCCESS',
  'PRODUCT_DETAIL_MAKE_OFFER',
  'PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_REQUEST',
  'PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_SUCCESS',
  'PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_FAILURE',
  'PRODUCT_DETAIL_REPORT_PRODUCT',
  'PRODUCT_DETAIL_REPORT_PRODUCT_ANSWERED',
  'COPY_PRODUCT_DETAIL',
  'UPDATE_PRODUCT_DETAIL_AGAIN',
  'PRODUCT_DETAIL_GET_AN_ERROR',
  'PRODUCT_DETAIL_UN_BLOCK_USER_SUCCESS',
  'RESET_STATE',
]);

const T = ProductDetailActionTypes;

export type Failure = Partial<Pick<ApiError, 'status' | 'message'>>;

export const OnFistLoadAction = createAction(T.ON_FIRST_LOADING);
export const ProductDetailRequestAction = createAction<WithProductId>(T.GET_PRODUCT_DETAIL_REQUEST);
export const ProductDetailSuccessAction = createAction(
  T.GET_PRODUCT_DETAIL_SUCCESS,
  (data?: ProductDetailModel, imagesTransferToUpload: PostPhotoItem[] = [], thumbnailId?: string) => ({
    payload: { data, imagesTransferToUpload, thumbnailId },
  }),
);
export const ProductDetailFailureAction = createAction<Failure>(T.GET_PRODUCT_DETAIL_FAILURE);
export const ProductDetailRefreshAction = createAction(T.GET_PRODUCT_DETAIL_REFRESH);
export const CopyProductDetailAction = createAction(T.COPY_PRODUCT_DETAIL);
export const UpdateProductDetailAgainAction = createAction(T.UPDATE_PRODUCT_DETAIL_AGAIN);
export const ProductDetailGetAnErrorAction = createAction<Failure>(T.PRODUCT_DETAIL_GET_AN_ERROR);
export const ResetStateAction = createAction(T.RESET_STATE);

export const UserLikeProductRequestAction = createAction<WithProductId>(T.USER_LIKE_PRODUCT_REQUEST);
export const UpdateUserLikedProductAction = createAction(T.UPDATE_USER_LIKED_PRODUCT);
export const UpdateFollowSellingInProductDetailAction = createAction(T.UPDATE_FOLLOW_SELLING_IN_PRODUCT_DETAIL);
export const ProductDetailUnblockUserSuccessAction = createAction(T.PRODUCT_DETAIL_UN_BLOCK_USER_SUCCESS);

export const ProductDetailAskAProductRequestAction = createAction<WithProductId & { firstMessage: string }>(
  T.PRODUCT_DETAIL_ASK_REQUEST,
);
export const ProductDetailAskAProductSuccessAction = createAction<{ chatConversationId: number }>(
  T.PRODUCT_DETAIL_ASK_SUCCESS,
);
export const ProductDetailMakeOfferAction = createAction<WithProductId & { amount: number; comeFrom?: string }>(
  T.PRODUCT_DETAIL_MAKE_OFFER,
);

export const ProductDetailLoadReportProductTypesRequestAction = createAction(
  T.PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_REQUEST,
);
export const ProductDetailLoadReportProductTypesSuccessAction = createAction<NamedOption[]>(
  T.PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_SUCCESS,
);
export const ProductDetailLoadReportProductTypesFailureAction = createAction<Failure>(
  T.PRODUCT_DETAIL_LOAD_REPORT_PRODUCT_TYPES_FAILURE,
);
export const ProductDetailReportProductAction = createAction<WithProductId & { reportTypeId: number; message: string }>(
  T.PRODUCT_DETAIL_REPORT_PRODUCT,
);
export const ProductDetailReportProductAnsweredAction = createAction(T.PRODUCT_DETAIL_REPORT_PRODUCT_ANSWERED);
