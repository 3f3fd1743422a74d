import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import { isShortLink } from '@/platform/buildSettings/settings';
import { resolveShortLink } from '@/platform/links/links';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { dynamicLinkSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { isMaintaining } from './isMaintaining';

export const keptLink = () => dynamicLinkSelector.selector(store.getState());

const canOpen = () => NavigationServices.areTabsOpen() && !isMaintaining();

/** Follows the link that waits, if it can be opened now. `done` is called in any case. */
export function followKeptLink(done?: () => void): void {
  const link = keptLink();
  const follow = (target = link) => {
    // What a short link stands for may come late: then others may have followed it, or the user may have signed out.
    if (!link || keptLink() !== link || !canOpen()) {
      return done?.();
    }
    // Forgotten first: whatever happens on the way, it isn't followed again.
    store.dispatch(SetDataDynamicAction());
    dynamicLinkHelper(target, done);
  };

  if (link && isShortLink(link)) {
    resolveShortLink(link).then(follow, () => follow());
  } else {
    follow();
  }
}
