import { call, put, race, take } from 'typed-redux-saga';

import { closePromotionInAppService, getPromotionInAppService } from '@/services/promotion/promotionServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { debounced, latest } from '@/state/core/watch';

import { SavePromotionPopupAction } from '../DynamicLinkReducer/actions';

import { ClosePromotionRequestAction, GetPromotionRequestAction } from './actions';

const PROMOTION_DEBOUNCE_MS = 2000;

export const getPromotionInAppWatcher = [
  debounced(PROMOTION_DEBOUNCE_MS, GetPromotionRequestAction, cancelOnUserChange(loadPopup)),
];

function* loadPopup() {
  // A response still in flight when the popup closes would reopen it.
  const { response } = yield* race({
    response: call(() => getPromotionInAppService()),
    closed: take(ClosePromotionRequestAction.type),
  });
  if (response?.data) {
    yield* put(SavePromotionPopupAction(response.data));
  }
}

export const closePromotionInAppWatcher = [
  latest(ClosePromotionRequestAction, ({ payload }) => closePromotionInAppService(payload)),
];
