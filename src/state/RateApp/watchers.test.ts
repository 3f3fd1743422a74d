import type { UserProfile } from '@/models/UserProfile';
import { SellerRatingBuyerSuccessAction } from '@/state/SellerRatingBuyerState/actions';
import { dispatch, getState, setState, startWatchers } from '@/testing';

import { ConsiderRatingAppAction, ResetStateAction } from './actions';

function start(appRatingStatus: UserProfile['appRatingStatus']) {
  setState({ MyProfile: { userProfile: { ...getState().MyProfile.userProfile, appRatingStatus } } });
  startWatchers();
}

test.each([
  [undefined, undefined],
  [{ android: false, ios: true }, undefined],
  [{ android: true, ios: false }, true],
])('on iOS, a profile with %j allows the prompt: %s, and never twice in a row', (appRatingStatus, ratingStatus) => {
  start(appRatingStatus);
  dispatch(ConsiderRatingAppAction());
  expect(getState().RateApp.ratingStatus).toBe(ratingStatus);
  expect(getState().RateApp.availableReviewInsideListing).toBeUndefined();
  dispatch(ConsiderRatingAppAction());
  expect(getState().RateApp.ratingStatus).toBeUndefined();
});

test('a rated sale turns on the inline prompt, which outlives the sheet', () => {
  start({ android: false, ios: false });
  dispatch(SellerRatingBuyerSuccessAction());
  dispatch(ResetStateAction());
  expect(getState().RateApp).toMatchObject({
    availableReviewInsideListing: true,
    threadRatingStatus: true,
    ratingStatus: undefined,
  });
});
