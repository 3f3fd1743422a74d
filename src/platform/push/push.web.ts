import type { PushMessage } from '@/models/PushMessage';
import { BASE_URL } from '@/platform/buildSettings/settings';

import { checkPermission } from '../permissions/permissions';

import type { PushListener, PushPermission, Unsubscribe } from './types';

// The page around the phone's frame hands on what the backend sends, and what is tapped there.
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

const isInFront = () => document.visibilityState === 'visible';

// As on phones, a tap waits for somebody who can follow it.
const waitingTaps: PushMessage[] = [];
const keep: PushListener = message => waitingTaps.push(message);
let follow = keep;
listenFor(OPENED, message => follow(message));

/** The messages need no leave of the browser, whose question would hold up the start for as long as it stands. */
export async function requestPushPermission(): Promise<PushPermission> {
  return (await checkPermission('notifications')) === 'blocked' ? 'denied' : 'authorized';
}

/** Only a phone of the desk page can be reached. */
export const getPushToken = async (): Promise<string> =>
  `phone-${new URLSearchParams(window.location.search).get('phone') ?? 'without-desk'}`;

export async function getInitialPush(): Promise<PushMessage | undefined> {
  const address = new URL(window.location.href);
  const message = address.searchParams.get('push');
  if (!message) {
    return undefined;
  }
  // Loading the page again is no second tap.
  address.searchParams.delete('push');
  window.history.replaceState(window.history.state, '', address);
  return JSON.parse(message);
}

export const onPush = (listener: PushListener): Unsubscribe =>
  listenFor(ARRIVED, message => isInFront() && listener(message));

export function onPushOpened(listener: PushListener): Unsubscribe {
  follow = listener;
  waitingTaps.splice(0).forEach(message => listener(message));
  return () => {
    follow = keep;
  };
}

export const onBackgroundPush = (listener: PushListener): void => {
  listenFor(ARRIVED, message => !isInFront() && listener(message));
};
