import { fakeExpoModules } from '../harness/nativeModules';

export const storeReview = {
  /** False without Google Play, and in a TestFlight build. */
  isAvailable: true,
  timesShown: 0,
};

fakeExpoModules({
  ExpoStoreReview: {
    isAvailableAsync: async () => storeReview.isAvailable,
    requestReview: async () => void (storeReview.timesShown += 1),
  },
});
