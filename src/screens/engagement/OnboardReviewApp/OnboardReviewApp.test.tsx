/*
 * Walks through the rating dialog by its button titles and checks where each path ends: the in-app
 * review, the store page, the feedback form or simply closed. It also checks what reaches the
 * backend and what remains in the store.
 */
import { screen } from '@testing-library/react-native';
import { isAvailableAsync, requestReview } from 'expo-store-review';

import { postRateAppOnStoreApi } from '@/services/profile/profileApis';
import { backend, getState, press, renderScreen, routeNames, startWatchers } from '@/testing';
import { openStore } from '@/utils/functional/externalApps';

import { OnboardReviewApp } from './OnboardReviewApp';

// The library is mocked rather than the app's own wrapper around it, so the choice between review
// and store page runs for real.
jest.mock('expo-store-review', () => ({ isAvailableAsync: jest.fn(), requestReview: jest.fn() }));
jest.mock('@/utils/functional/externalApps');

/**
 * `ratingStatus` starts as true, so a later `undefined` shows that closing has reset the state.
 */
async function answer(...buttons: string[]) {
  startWatchers();
  await renderScreen(<OnboardReviewApp />, { state: { RateApp: { ratingStatus: true } } });
  for (const button of buttons) {
    await press(button);
  }
}

// The last two columns swap places: the function expected in one case is the one that must stay
// untouched in the other.
test.each([
  ['the in-app review', true, requestReview, openStore],
  ['the store page without one', false, openStore, requestReview],
])(
  'a satisfied user is reported and led to %s, without waiting for the backend',
  async (_, isAvailable, used, unused) => {
    jest.mocked(isAvailableAsync).mockResolvedValue(isAvailable);
    await answer('Tôi hài lòng');
    expect(screen.getByText(/niềm vui/)).toBeOnTheScreen();
    await press('Đồng ý');

    // The request is still unanswered here, yet the review or store page must already have been
    // opened.
    expect(backend.lastCall(postRateAppOnStoreApi).body).toEqual({ store: 'APP_STORE' });
    expect(used).toHaveBeenCalledTimes(1);
    expect(unused).not.toHaveBeenCalled();
    await backend.lastCall(postRateAppOnStoreApi).reply();
    expect(getState().MyProfile.userProfile.appRatingStatus).toEqual({ android: true, ios: true });
  },
);

// None of these paths ends in a rating, so the backend must not be called at all.
test.each([
  ['Tôi hài lòng', 'Để sau', ['MainTabbar']],
  ['Không', 'Để sau', ['MainTabbar']],
  ['Không', 'Đồng ý', ['MainTabbar', 'SendFeedback']],
])('"%s", then "%s", closes without a rating', async (first, second, routes) => {
  await answer(first, second);
  expect(routeNames()).toEqual(routes);
  expect(backend.calls()).toEqual([]);
  expect(getState().RateApp).toMatchObject({ ratingStatus: undefined, stepRating: undefined });
});
