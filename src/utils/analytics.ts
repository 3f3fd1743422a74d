/*
 * Reports events and user data to the analytics service, in production only. Each exported
 * function passes a closure to `send`, which checks the environment; `report` then loads the
 * module and runs the closure on its service.
 */
import type * as AnalyticsModule from '@/platform/analytics/analytics';
import type { Analytics, EventParams } from '@/platform/analytics/types';
import { SENTRY_ENV } from '@/platform/buildSettings/settings';

/**
 * Being async, it turns an error thrown while loading or calling into a rejection, which `send`
 * can swallow.
 */
async function report(call: (service: Analytics) => unknown): Promise<void> {
  // Required here because a normal import would load the module in every environment; the type
  // import above is erased.
  const { analytics }: typeof AnalyticsModule = require('@/platform/analytics/analytics');
  await call(analytics);
}

/** Fire and forget: failures are ignored. Only production builds load the analytics module. */
function send(call: (service: Analytics) => unknown): void {
  if (SENTRY_ENV === 'production') {
    report(call).catch(() => undefined);
  }
}

export const logEvent = ({ name, params }: { name: string; params?: EventParams }) =>
  send(service => service.logEvent(name, params));

export const setCurrentScreen = (screen_name: string, screen_class: string) =>
  send(service => service.logEvent('screen_view', { screen_class, screen_name }));

export const setUserId = (id: string) => send(service => service.setUserId(id));

export const setUserProperties = (properties: Record<string, string>) =>
  send(service => service.setUserProperties(properties));

/** @unused The app sets all properties at once. */
export const setUserProperty = (name: string, value: string) => send(service => service.setUserProperty(name, value));

/** @unused The build's environment decides. */
export const setAnalyticsCollectionEnabled = (enabled: boolean) =>
  send(service => service.setAnalyticsCollectionEnabled(enabled));
