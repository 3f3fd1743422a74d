/*
 * Plays the native side of React Native Firebase, so that the library's JavaScript runs unchanged
 * while a test steers it through `firebase`. Messages travel from the test through `emit` as
 * native events, and logged analytics events pile up in `firebase.events`. The answer to a
 * permission request comes from the state in permissions.ts, which the Expo modules share.
 */
import { hasAccounts } from '../harness/host';
import { emit, eventSource, fakeNativeModules } from '../harness/nativeModules';

import { permissionMethods } from './permissions';

interface Message {
  messageId: string;
  notification?: { title: string; body: string };
  data: Record<string, string>;
}

export const firebase = {
  pushToken: 'push-token',
  /** The message whose tap starts the app; set it before the launch. */
  openingMessage: null as Message | null,
  remoteValues: {} as Record<string, string>,
  /** The names of the analytics events so far. */
  events: [] as string[],

  receiveInForeground: (message: Message) => emit('rnfb_messaging_message_received', message),
  tapNotification: (message: Message) => emit('rnfb_messaging_notification_opened', message),
};

const defaultApp = { appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '1' } };
const succeed = async () => {};

/**
 * Wraps each value with its source: `{ a: '1' }` becomes `{ a: { value: '1', source: 'remote' }
 * }`. It is built anew on each call, so a change to `firebase.remoteValues` reaches the app with
 * its next fetch.
 */
function remoteConfigResult() {
  const values = Object.entries(firebase.remoteValues).map(([key, value]) => [key, { value, source: 'remote' }]);
  return { result: true, constants: { values: Object.fromEntries(values) } };
}

fakeNativeModules({
  NativeRNFBTurboApp: {
    ...eventSource,
    // Without its config files the native side lists no app.
    getConstants: () => ({ NATIVE_FIREBASE_APPS: hasAccounts ? [defaultApp] : [], FIREBASE_RAW_JSON: '{}' }),
    eventsNotifyReady() {},
    eventsAddListener() {},
    eventsRemoveListener() {},
  },
  NativeRNFBTurboMessaging: {
    signalBackgroundMessageHandlerSet() {},
    // The library expects a number: 1 is its AUTHORIZED, 0 its DENIED.
    requestPermission: async () =>
      Number((await permissionMethods('notifications').requestPermissionsAsync!()).granted),
    getToken: async () => firebase.pushToken,
    async getInitialNotification() {
      // Reading the message also clears it, so one tap is handled once and a second call gets
      // null.
      const message = firebase.openingMessage;
      firebase.openingMessage = null;
      return message;
    },
  },
  NativeRNFBTurboConfig: {
    setConfigSettings: async () => remoteConfigResult(),
    fetchAndActivate: async () => remoteConfigResult(),
  },
  NativeRNFBTurboAnalytics: {
    logEvent: async (name: string) => void firebase.events.push(name),
    setUserId: succeed,
    setUserProperty: succeed,
    setUserProperties: succeed,
    setAnalyticsCollectionEnabled: succeed,
  },
});
