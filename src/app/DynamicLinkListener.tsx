import { useEffect } from 'react';

import { getInitialLink, onLink } from '@/platform/links/links';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';

import { followPendingLink, getPendingLink } from './MainTabbar/followPendingLink';

const FOLLOW_DELAY_MS = 1000;

/** Filters out social sign-in callbacks, which use their own schemes. */
const isAppLink = (link: string) => /^(morvani|https?):/.test(link);

/** Phones may report the link that opened the app twice. */
const justReceived = new Set<string>();

/** Follows the launch link and links received while the app runs, each once. */
export function DynamicLinkListener() {
  useEffect(() => {
    const unsubscribe = onLink(receive);
    getInitialLink().then(link => receive(link ?? ''), ignore);
    return unsubscribe;
  }, []);
  return null;
}

/** Stores the link immediately, since the app may be killed at any time. Tabs that mount later pick it up. */
function receive(link: string): void {
  if (!isAppLink(link) || justReceived.has(link)) {
    return;
  }
  if (getPendingLink() !== link) {
    // The store holds only one link, so follow the previous one first.
    followPendingLink();
  }
  store.dispatch(SetDataDynamicAction(link));

  justReceived.add(link);
  setTimeout(() => {
    justReceived.delete(link);
    if (getPendingLink() === link) {
      followPendingLink();
    }
  }, FOLLOW_DELAY_MS);
}

const ignore = () => undefined;
