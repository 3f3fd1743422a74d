import {
  AuthorizationStatus,
  getInitialNotification,
  getMessaging,
  getToken,
  type Messaging,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  requestPermission as requestMessagingPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { Platform } from 'react-native';

import type { PushMessage } from '@/models/PushMessage';

import { hasFirebase } from '../firebase/hasFirebase';
import { requestPermission } from '../permissions/permissions';

import type { PushListener, PushPermission, Unsubscribe } from './types';

/** A build without an account at the push service runs as well: no message reaches it. */
const subscribe = (start: (messaging: Messaging) => Unsubscribe): Unsubscribe =>
  hasFirebase() ? start(getMessaging()) : () => undefined;

const followed = new Set<string>();

/** On Android one tap is told to whoever listens, and again to whoever asks what opened the app. */
function isFirstTold({ messageId }: PushMessage): boolean {
  if (!messageId) {
    return true;
  }
  const isFirst = !followed.has(messageId);
  followed.add(messageId);
  return isFirst;
}

export async function requestPushPermission(): Promise<PushPermission> {
  // On Android, Firebase answers "authorized" without asking the user.
  if (Platform.OS === 'android' || !hasFirebase()) {
    return (await requestPermission('notifications')) === 'granted' ? 'authorized' : 'denied';
  }
  switch (await requestMessagingPermission(getMessaging())) {
    case AuthorizationStatus.AUTHORIZED:
      return 'authorized';
    case AuthorizationStatus.PROVISIONAL:
      return 'provisional';
    default:
      return 'denied';
  }
}

/** The phone's push token. Offline, and on an iPhone that has only just started, it comes later. Rejects without Firebase. */
export async function getPushToken(): Promise<string> {
  const messaging = getMessaging();
  return getToken(messaging).catch(
    () =>
      new Promise<string>(resolve => {
        const stop = onTokenRefresh(messaging, token => {
          stop();
          resolve(token);
        });
      }),
  );
}

/** The message whose tap started the app; told once. */
export async function getInitialPush(): Promise<PushMessage | undefined> {
  const message = hasFirebase() ? ((await getInitialNotification(getMessaging())) as PushMessage | null) : null;
  return message && isFirstTold(message) ? message : undefined;
}

/** Hears of messages that arrive while the app is in front. */
export const onPush = (listener: PushListener): Unsubscribe =>
  subscribe(messaging => onMessage(messaging, message => listener(message as PushMessage)));

/** Hears of taps on notifications that bring the app back to the front. */
export const onPushOpened = (listener: PushListener): Unsubscribe =>
  subscribe(messaging =>
    onNotificationOpenedApp(messaging, message => {
      if (isFirstTold(message as PushMessage)) {
        listener(message as PushMessage);
      }
    }),
  );

/** Hears of messages that arrive while the app is not in front. */
export function onBackgroundPush(listener: PushListener): void {
  subscribe(messaging => {
    setBackgroundMessageHandler(messaging, async message => listener(message as PushMessage));
    return () => undefined;
  });
}
