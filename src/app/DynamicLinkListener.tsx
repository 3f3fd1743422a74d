import { useEffect } from 'react';

import { getInitialLink, onLink } from '@/platform/links/links';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';

import { followKeptLink, keptLink } from './MainTabbar/followKeptLink';

const DELAY = 1000;

/** Sign-in services come back to the app by links of their own. */
const isAppLink = (link: string) => /^(morvani|https?):/.test(link);

/** Phones may report the link that opened the app twice. */
const justReceived = new Set<string>();

/** Follows the links that open the app or reach it while it runs, each once. */
export function DynamicLinkListener() {
  useEffect(() => {
    const stop = onLink(receive);
    getInitialLink().then(link => receive(link ?? ''), ignore);
    return stop;
  }, []);
  return null;
}

/** Keeps the link at once, for the app may close at any time. Tabs that open later follow it by themselves. */
function receive(link: string): void {
  if (!isAppLink(link) || justReceived.has(link)) {
    return;
  }
  if (keptLink() !== link) {
    // There is room for one.
    followKeptLink();
  }
  store.dispatch(SetDataDynamicAction(link));

  justReceived.add(link);
  setTimeout(() => {
    justReceived.delete(link);
    if (keptLink() === link) {
      followKeptLink();
    }
  }, DELAY);
}

const ignore = () => undefined;
