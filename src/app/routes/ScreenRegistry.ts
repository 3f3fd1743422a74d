/*
 * Merges the screen maps of all areas into one registry and answers questions about it. Navigators
 * take their screens from `screensOf`, while `isSheet` looks up a single name. If two areas used
 * the same route name, the one spread later would win.
 */
import type { RouteName } from '@/models/routes';

import { accountScreens } from './account';
import { chatScreens } from './chat';
import { communityScreens } from './community';
import { engagementScreens } from './engagement';
import { homeScreens } from './home';
import { localeScreens } from './locale';
import { offerScreens } from './offers';
import { orderScreens } from './orders';
import { postingScreens } from './posting';
import { productScreens } from './product';
import { searchScreens } from './search';
import { sellingScreens } from './selling';
import { shellScreens } from './shell';
import { signInScreens } from './signIn';
import { firstRoutes, type NavigatorName, type ScreenEntry, type Screens } from './types';

/** Every screen, by its route name. */
const ScreenRegistry: Screens = {
  ...accountScreens,
  ...chatScreens,
  ...communityScreens,
  ...engagementScreens,
  ...homeScreens,
  ...localeScreens,
  ...offerScreens,
  ...orderScreens,
  ...postingScreens,
  ...productScreens,
  ...searchScreens,
  ...sellingScreens,
  ...shellScreens,
  ...signInScreens,
};

/** A navigator's screens, initial route first. */
export function screensOf(navigator: NavigatorName) {
  const isFirst = (name: RouteName) => Number(name === firstRoutes[navigator]);
  // The sort is stable: the first route compares as 1 against 0 and moves to the front, while the
  // others keep their registry order.
  return (Object.entries(ScreenRegistry) as [RouteName, ScreenEntry][])
    .flatMap(([name, { navigators, ...screen }]) => (navigators.includes(navigator) ? [{ name, ...screen }] : []))
    .sort((a, b) => isFirst(b.name) - isFirst(a.name));
}

/** Whether a screen is a sheet or a popup, which covers only a part of the one below. */
export function isSheet(name: string): boolean {
  const options = (ScreenRegistry as Partial<Record<string, ScreenEntry>>)[name]?.options;
  // Options given as a function can't be inspected here, so such a screen counts as no sheet, as
  // does an unknown name.
  return typeof options === 'object' && !!options.presentation;
}
