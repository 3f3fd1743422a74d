import type { PushMessage } from '@/models/PushMessage';
import { BASE_URL } from '@/platform/buildSettings/settings';

import { checkPermission } from '../permissions/permissions';

import type { PushListener, PushPermission, Unsubscribe } from './types';

// The desk page forwards the backend's pushes and the taps on them.
const ARRIVED = 'morvani/push';
const OPENED = 'morvani/pushOpened';

function listenFor(type: string, listener: PushListener): Unsubscribe {
  const onMessage = ({ origin, data }: MessageEvent) => {
    if (origin === BASE_URL && data?.type === type) {
      listener(data.message);
    }
  };
  window.addEventListener('message', onMessage);
  return () => window.removeEventListener('message', onMessage);
}

const isForeground = () => document.visibilityState === 'visible';

// As on phones, taps are queued until a listener subscribes.
const queuedTaps: PushMessage[] = [];
const enqueue: PushListener = message => queuedTaps.push(message);
let tapHandler = enqueue;
listenFor(OPENED, message => tapHandler(message));

/** Never prompts: these messages need no browser permission, and a prompt would block the launch. */
export async function requestPushPermission(): Promise<PushPermission> {
  return (await checkPermission('notifications')) === 'blocked' ? 'denied' : 'authorized';
}

/** Only phones hosted by the desk page can receive pushes. */
export const getPushToken = async (): Promise<string> =>
  `phone-${new URLSearchParams(window.location.search).get('phone') ?? 'without-desk'}`;

export async function getInitialPush(): Promise<PushMessage | undefined> {
  const address = new URL(window.location.href);
  const message = address.searchParams.get('push');
  if (!message) {
    return undefined;
  }
  // A reload must not count as a second tap.
  address.searchParams.delete('push');
  window.history.replaceState(window.history.state, '', address);
  return JSON.parse(message);
}

export const onPush = (listener: PushListener): Unsubscribe =>
  listenFor(ARRIVED, message => isForeground() && listener(message));

export function onPushOpened(listener: PushListener): Unsubscribe {
  tapHandler = listener;
  queuedTaps.splice(0).forEach(message => listener(message));
  return () => {
    tapHandler = enqueue;
  };
}

export const onBackgroundPush = (listener: PushListener): void => {
  listenFor(ARRIVED, message => !isForeground() && listener(message));
};
