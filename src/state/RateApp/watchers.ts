import { Platform } from 'react-native';
import { call, put, select } from 'typed-redux-saga';

import { postRateAppOnStoreService } from '@/services/profile/profileServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';
import { userProfileSelector } from '@/state/selectors';
import { SellerRatingBuyerSuccessAction } from '@/state/SellerRatingBuyerState/actions';

import { ConsiderRatingAppAction, SetRatingLineAction, SetRatingStatusAction, UpdateStepRatingAction } from './actions';

/** Allows the rating prompts for a user who hasn't rated the app in this platform's store. */
export const considerRateAppOnStoreWatcher = [
  latest([SellerRatingBuyerSuccessAction, ConsiderRatingAppAction], function* (action) {
    const { appRatingStatus } = yield* select(userProfileSelector.selector);
    const mayAsk = !!appRatingStatus && !appRatingStatus[Platform.OS === 'android' ? 'android' : 'ios'];
    yield* put(SetRatingStatusAction(mayAsk || undefined));
    if (mayAsk && SellerRatingBuyerSuccessAction.match(action)) {
      yield* put(SetRatingLineAction(true));
    }
  }),
];

export const postRateAppWatcher = [
  latest(
    UpdateStepRatingAction,
    cancelOnUserChange(function* ({ payload }) {
      if (payload === 'AGREE_RATE') {
        yield* call(postRateAppOnStoreService);
        yield* put(SetRatingStatusAction(true));
      }
    }),
  ),
];
