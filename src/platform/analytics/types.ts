/**
 * Sets the contract for logging events and describing the user, whose event parameters are flat
 * strings, numbers or booleans.
 */
export type EventParams = Record<string, string | number | boolean>;

/** The analytics service. */
export interface Analytics {
  logEvent(name: string, params?: EventParams): unknown;
  setUserId(id: string): unknown;
  setUserProperties(properties: Record<string, string>): unknown;
  setUserProperty(name: string, value: string): unknown;
  setAnalyticsCollectionEnabled(enabled: boolean): unknown;
}
