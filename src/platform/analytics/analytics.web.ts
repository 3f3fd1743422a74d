import type { Analytics } from './types';

const ignore = () => undefined;

/** What is done in the browser form isn't counted. */
export const analytics: Analytics = {
  logEvent: ignore,
  setUserId: ignore,
  setUserProperties: ignore,
  setUserProperty: ignore,
  setAnalyticsCollectionEnabled: ignore,
};
