import { type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';
import { useEffect } from 'react';

import { returnToSendingForm } from '@/flows/posting/returnToSendingForm';
import type { TabName } from '@/models/routes/shell';
import { onUnhandledBackButton } from '@/platform/backButton/backButton';
import { accountTypeSelector } from '@/state/selectors';
import { store } from '@/state/store';
import { emitter, type EventHandler } from '@/utils/emitter';
import { NAVIGATION_ACTIONS, type NavigationCommands, NavigationServices } from '@/utils/NavigationServices';

import { openScreen } from './openScreen';

const tabs: string[] = ['HomeTab', 'Community', 'InboxTab', 'CarouselTab', 'ProfileTab'] satisfies TabName[];

/** Reached through their tab, which may not have mounted yet. */
const tabOfPage = new Map<string, TabName>([
  ['BulletinBoard', 'Community'],
  ['DuskleafSharing', 'Community'],
  ['AllConversations', 'InboxTab'],
  ['BuyingConversations', 'InboxTab'],
  ['SellingConversations', 'InboxTab'],
  ['MySellingList', 'CarouselTab'],
  ['MyPendingList', 'CarouselTab'],
]);

/**
 * A link, a push message or a promotion names a screen but gives it no parameters. For a member it doesn't open the
 * sign-in, where he could change accounts without signing out.
 */
const isRefused = (name: string, params?: object) =>
  name === 'InAppAuthStack' && !params && accountTypeSelector.selector(store.getState()) !== 'GUEST';

/** Opened like that, the camera begins a new post, which must not end one that is being sent. */
const leadsToSendingForm = (name: string, params?: object) => name === 'TakePhotos' && !params && returnToSendingForm();

/** Runs the commands of `NavigationServices`, dropping those sent before the container is ready. */
export function useNavigationCommands(container: NavigationContainerRef<ParamListBase>): void {
  useEffect(() => {
    function subscribe<Name extends keyof NavigationCommands>(command: Name, run: EventHandler<Name>) {
      const handler: EventHandler<Name> = (...args) => {
        if (container.isReady()) {
          run(...args);
        }
      };
      emitter.on(command, handler);
      return () => emitter.off(command, handler);
    }

    const { NAVIGATE, PUSH, REPLACE, DISPATCH, GOBACK, RESET_ROOT } = NAVIGATION_ACTIONS;
    const subscriptions = [
      subscribe(NAVIGATE, (name, params) => {
        const tab = tabOfPage.get(name);
        if (isRefused(name, params) || leadsToSendingForm(name, params)) {
          return;
        }
        if (tab || tabs.includes(name)) {
          // The plain command would close the screens above the tabs without asking them, although one may be sending an
          // item. An open public profile also has a tab named "ProfileTab", which would handle it.
          const target = tab ? { screen: tab, params: { screen: name } } : { screen: name, params };
          container.navigate('MainTabbar', target, { pop: true });
        } else {
          openScreen(container, name, params);
        }
      }),
      subscribe(PUSH, (name, params) => container.dispatch(StackActions.push(name, params))),
      subscribe(REPLACE, (name, params) => container.dispatch(StackActions.replace(name, params))),
      subscribe(DISPATCH, action => container.dispatch(action)),
      subscribe(GOBACK, () => container.goBack()),
      subscribe(RESET_ROOT, () => {
        const first = container.getRootState()?.routes[0];
        container.resetRoot({ index: 0, routes: first ? [{ name: first.name }] : [] });
      }),
    ];
    onUnhandledBackButton(NavigationServices.goBack);
    return () => subscriptions.forEach(unsubscribe => unsubscribe());
  }, [container]);
}
