import type { Analytics } from './types';

const ignore = () => undefined;

/** Analytics are disabled in the browser build. */
export const analytics: Analytics = {
  logEvent: ignore,
  setUserId: ignore,
  setUserProperties: ignore,
  setUserProperty: ignore,
  setAnalyticsCollectionEnabled: ignore,
};
