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

/** A no-op in builds without Firebase. */
const subscribe = (start: (messaging: Messaging) => Unsubscribe): Unsubscribe =>
  hasFirebase() ? start(getMessaging()) : () => undefined;

const handledIds = new Set<string>();

/** Android reports one tap both to the listener and as the initial notification. */
function isFirstDelivery({ messageId }: PushMessage): boolean {
  if (!messageId) {
    return true;
  }
  const isFirst = !handledIds.has(messageId);
  handledIds.add(messageId);
  return isFirst;
}

export async function requestPushPermission(): Promise<PushPermission> {
  // On Android, Firebase returns "authorized" without prompting.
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

/** The push token, which is delayed while offline or just after launch on iOS. Rejects without Firebase. */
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

/** The notification whose tap launched the app. Returned only once. */
export async function getInitialPush(): Promise<PushMessage | undefined> {
  const message = hasFirebase() ? ((await getInitialNotification(getMessaging())) as PushMessage | null) : null;
  return message && isFirstDelivery(message) ? message : undefined;
}

/** Subscribes to messages received in the foreground. */
export const onPush = (listener: PushListener): Unsubscribe =>
  subscribe(messaging => onMessage(messaging, message => listener(message as PushMessage)));

/** Subscribes to notification taps that bring the app to the foreground. */
export const onPushOpened = (listener: PushListener): Unsubscribe =>
  subscribe(messaging =>
    onNotificationOpenedApp(messaging, message => {
      if (isFirstDelivery(message as PushMessage)) {
        listener(message as PushMessage);
      }
    }),
  );

/** Sets the handler for messages received in the background. */
export function onBackgroundPush(listener: PushListener): void {
  subscribe(messaging => {
    setBackgroundMessageHandler(messaging, async message => listener(message as PushMessage));
    return () => undefined;
  });
}
