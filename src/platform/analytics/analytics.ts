/*
 * Implements the `Analytics` interface by forwarding its calls to Firebase's modular functions.
 */
import {
  getAnalytics,
  logEvent as log,
  setAnalyticsCollectionEnabled as setEnabled,
  setUserId as setId,
  setUserProperties as setProperties,
  setUserProperty as setProperty,
} from '@react-native-firebase/analytics';

import type { Analytics } from './types';

/**
 * The instance is looked up on each call, so merely importing this object doesn't require an
 * initialized Firebase app.
 */
export const analytics: Analytics = {
  logEvent: (name, params) => log(getAnalytics(), name, params),
  setUserId: id => setId(getAnalytics(), id),
  setUserProperties: properties => setProperties(getAnalytics(), properties),
  setUserProperty: (name, value) => setProperty(getAnalytics(), name, value),
  setAnalyticsCollectionEnabled: enabled => setEnabled(getAnalytics(), enabled),
};
