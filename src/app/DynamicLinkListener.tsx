import { useEffect } from 'react';

import { getInitialLink, onLink, resolveShortLink } from '@/platform/links/links';
import { dynamicLinkHelper } from '@/services/links/dynamicLinkHelper';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';
import { isShortLink } from '@/utils/settings';

const DELAY = 1000;

/** Sign-in services come back to the app by links of their own. */
const isAppLink = (link: string) => /^(morvani|https?):/.test(link);

/** Links that are about to be followed. */
const coming = new Set<string>();

/** Follows the links that open the app or reach it while it runs, each once. */
export function DynamicLinkListener() {
  useEffect(() => {
    const stop = onLink(receive);
    getInitialLink().then(link => receive(link ?? ''), ignore);
    return stop;
  }, []);
  return null;
}

async function receive(given: string): Promise<void> {
  if (!isAppLink(given)) {
    return;
  }
  const link = (isShortLink(given) && (await resolveShortLink(given).catch(ignore))) || given;
  if (!NavigationServices.areTabsOpen()) {
    follow(link);
  } else if (!coming.has(link) && store.getState().DynamicLinkReducer.dataDynamicLink !== link) {
    // Phones may report the link that opened the app twice.
    coming.add(link);
    setTimeout(() => {
      coming.delete(link);
      follow(link);
    }, DELAY);
  }
}

/** Before there are tabs the link is kept, also across restarts; they follow it as soon as they open. */
function follow(link: string): void {
  if (NavigationServices.areTabsOpen()) {
    dynamicLinkHelper(link);
  } else {
    store.dispatch(SetDataDynamicAction(link));
  }
}

const ignore = () => undefined;
