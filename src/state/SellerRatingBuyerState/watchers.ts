import { call, put, select } from 'typed-redux-saga';

import { getChatInitializeDataApiService, imNotBuyerService } from '@/services/chat/chatServices';
import {
  getBuyerConifrmDetailService,
  getListBadgeSellerRatingBuyerService,
  getSellerRatingBuyerService,
  getUnrateProductSoldToBuyerService,
} from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';
import { InboxGetListRequestAction } from '@/state/InboxReducer/inboxList';
import { appTokenSelector } from '@/state/selectors';
import { NavigationServices } from '@/utils/NavigationServices';

import * as actions from './actions';
import { selectRatingState } from './selectors';
import { readBadges, storeBadges } from './storedBadges';

function* loadBadges() {
  const stored = yield* call(readBadges);
  if (stored) {
    yield* put(actions.getListBadgeSellerRatingBuyerSuccessAction(stored));
  }
  try {
    const { dataArray } = yield* call(() => getListBadgeSellerRatingBuyerService());
    if (dataArray) {
      storeBadges(dataArray);
    }
    yield* put(actions.getListBadgeSellerRatingBuyerSuccessAction(dataArray ?? stored ?? []));
  } catch (error) {
    yield* put(actions.getListBadgeSellerRatingBuyerFailureAction(error));
  }
}

function* sendRating({ payload }: ReturnType<typeof actions.SellerRatingBuyerRequestAction>) {
  try {
    yield* call(getSellerRatingBuyerService, payload);
    yield* put(actions.SellerRatingBuyerSuccessAction());
    yield* put(InboxGetListRequestAction({ limit: 20, offset: 0 }));
  } catch (error) {
    yield* put(actions.SellerRatingBuyerFailureAction(error));
  }
}

function* loadConfirmDetail({ payload }: ReturnType<typeof actions.RatingGetConfirmDetailRequestAction>) {
  try {
    const { data, dataArray } = yield* call(getBuyerConifrmDetailService, payload);
    yield* put(actions.RatingGetConfirmDetailSuccessAction({ ...data, images: dataArray }));
  } catch (error) {
    yield* put(actions.RatingGetConfirmDetailFailureAction(error));
  }
}

function* denyPurchase({ payload }: ReturnType<typeof actions.BuyerRejectRatingAction>) {
  try {
    yield* call(imNotBuyerService, payload);
    yield* put(actions.BuyerRejectRatingSuccessAction());
  } catch (error) {
    yield* put(actions.BuyerRejectRatingFailureAction(error));
  }
}

/** A failure is only logged. */
function* offerUnratedPurchase() {
  // A sign-out closes the rating screens too.
  if (!(yield* select(appTokenSelector.selector))) {
    return;
  }
  const { dataArray } = yield* call(() => getUnrateProductSoldToBuyerService());
  const purchase = dataArray?.[0];
  if (!purchase?.conversationId || !purchase.sellerUserId) {
    return;
  }
  const { conversationId, sellerUserId } = purchase;
  const header = yield* call(() => getChatInitializeDataApiService(conversationId).catch(() => undefined));
  const { isRating } = yield* select(selectRatingState);
  if (isRating) {
    return;
  }
  const { orderInfo, opponentInfo: seller } = header?.data ?? {};
  if (orderInfo?.result === 'SUCCESS') {
    // Whoever has paid through an order needn't be asked whether he is the buyer.
    NavigationServices.navigate('SellerRatingBuyer', {
      infoBuyerSelected: {
        id: conversationId,
        userId: Number(sellerUserId),
        fullname: seller?.fullname,
        avatar: seller?.avatar,
      },
      ratingType: 'BUYER_RATING_SELLER',
    });
  } else {
    NavigationServices.navigate('BuyerConfirm', purchase);
  }
}

export const getListBadgeSellerRatingBuyerWatcher = [
  latest(actions.getListBadgeSellerRatingBuyerRequestAction, loadBadges),
];

export const getsellerRatingBuyerWatcher = [
  latest(actions.SellerRatingBuyerRequestAction, cancelOnUserChange(sendRating)),
  latest(actions.RatingGetConfirmDetailRequestAction, cancelOnUserChange(loadConfirmDetail)),
  latest(actions.BuyerRejectRatingAction, cancelOnUserChange(denyPurchase)),
  latest(actions.RatingGetUnrateProductSoldToBuyerAction, cancelOnUserChange(offerUnratedPurchase)),
];
