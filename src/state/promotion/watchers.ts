import { call, put, race, take } from 'typed-redux-saga';

import { closePromotionInAppService, getPromotionInAppService } from '@/services/promotion/promotionServices';

import { cancelOnUserChange } from '../cancelOnUserChange';
import { SavePromotionPopupAction } from '../DynamicLinkReducer/actions';
import { debounced, latest } from '../watch';

import { ClosePromotionRequestAction, GetPromotionRequestAction } from './actions';

const QUIET = 2000;

export function* getPromotionInAppWatcher() {
  yield* debounced(QUIET, GetPromotionRequestAction, cancelOnUserChange(loadPopup));
}

function* loadPopup() {
  // An answer that was on its way while the popup closed would bring it back.
  const { answer } = yield* race({
    answer: call(() => getPromotionInAppService()),
    closed: take(ClosePromotionRequestAction.type),
  });
  if (answer?.data) {
    yield* put(SavePromotionPopupAction(answer.data));
  }
}

export function* closePromotionInAppWatcher() {
  yield* latest(ClosePromotionRequestAction, ({ payload }) => closePromotionInAppService(payload));
}
