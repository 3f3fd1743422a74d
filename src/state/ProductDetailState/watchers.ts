import { call, put, select } from 'typed-redux-saga';

import type { ApiError } from '@/models/ApiError';
import * as services from '@/services/product/productServices';
import { latest } from '@/state/core/watch';
import { requestWatcher } from '@/state/core/watchedService';
import { currentLocaleOf } from '@/state/MyProfile/currentLocaleOf';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import * as actions from './actions';

const FAILURE_TEXT = 'Xảy ra lỗi. Vui lòng thử lại';

export const getProductDetailWatcher = [
  // No screen dispatches this.
  latest(actions.ProductDetailRequestAction, function* ({ payload }) {
    const locale = yield* select(({ MyProfile }: RootState) => currentLocaleOf(MyProfile));
    try {
      const { data } = yield* call(services.getProductDetail, { ...payload, lat: locale?.lat, lng: locale?.lng });
      yield* put(actions.ProductDetailSuccessAction(data.data, data.imagesTransferToUpLoad, data.thumbnailId));
    } catch (error) {
      yield* put(actions.ProductDetailFailureAction(error as ApiError));
    }
  }),

  // No screen dispatches this.
  latest(actions.ProductDetailAskAProductRequestAction, function* ({ payload }) {
    const { data } = yield* call(services.buyAProductService, payload);
    if (data) {
      yield* put(actions.ProductDetailAskAProductSuccessAction(data));
      NavigationServices.push('Chat', { inboxId: data.chatConversationId });
    }
  }),

  // No screen dispatches this.
  latest(actions.ProductDetailMakeOfferAction, function* ({ payload: { comeFrom, ...offer } }) {
    try {
      const { data } = yield* call(services.makeAnOfferService, offer);
      if (!data) {
        throw new Error(FAILURE_TEXT);
      }
      NavigationServices.push('Chat', { inboxId: data.chatConversationId });
      if (comeFrom !== 'CHAT_SCREEN') {
        NavigationServices.replace('Chat', { inboxId: data.chatConversationId });
      }
    } catch (error) {
      showToastEx((error as ApiError).message || FAILURE_TEXT);
      yield* put(actions.ProductDetailGetAnErrorAction({ message: FAILURE_TEXT }));
    }
  }),

  latest(actions.ProductDetailLoadReportProductTypesRequestAction, function* () {
    try {
      const { dataArray } = yield* call(services.getReportProductTypesService, undefined);
      yield* put(actions.ProductDetailLoadReportProductTypesSuccessAction(dataArray ?? []));
    } catch (error) {
      yield* put(actions.ProductDetailLoadReportProductTypesFailureAction(error as ApiError));
    }
  }),

  requestWatcher(
    actions.ProductDetailReportProductAction,
    services.reportProductService,
    () => actions.ProductDetailReportProductAnsweredAction(),
    error => actions.ProductDetailGetAnErrorAction(error as ApiError),
  ),
];

// No screen dispatches this.
export const didUserLikeProductWatcher = [
  latest(actions.UserLikeProductRequestAction, ({ payload }) => services.didUserLikeProductService(payload)),
];
