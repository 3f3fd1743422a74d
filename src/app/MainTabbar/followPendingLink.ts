import { dynamicLinkHelper } from '@/flows/links/dynamicLinkHelper';
import { isShortLink } from '@/platform/buildSettings/settings';
import { resolveShortLink } from '@/platform/links/links';
import { SetDataDynamicAction } from '@/state/DynamicLinkReducer/actions';
import { dynamicLinkSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { isMaintaining } from './isMaintaining';

export const getPendingLink = () => dynamicLinkSelector.selector(store.getState());

const canOpen = () => NavigationServices.areTabsOpen() && !isMaintaining();

/** Follows the pending link if it can be opened now. `done` is always called. */
export function followPendingLink(done?: () => void): void {
  const link = getPendingLink();
  const follow = (target = link) => {
    // While a short link was resolving, another caller may have followed it or the user may have signed out.
    if (!link || getPendingLink() !== link || !canOpen()) {
      return done?.();
    }
    // Cleared first, so that it is never followed twice.
    store.dispatch(SetDataDynamicAction());
    dynamicLinkHelper(target, done);
  };

  if (link && isShortLink(link)) {
    resolveShortLink(link).then(follow, () => follow());
  } else {
    follow();
  }
}
