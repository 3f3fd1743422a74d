import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName, RouteParams } from '@/models/routes';

/** The app's navigators, each with the route that it opens on. */
export const firstRoutes = {
  auth: 'Intro',
  inAppAuth: 'SignIn',
  phoneConverting: 'SignUpCreatePassword',
  socialConverting: 'SignUp',
  onboardLocale: 'SelectHomeLocale',
  forceUpdate: 'ForceUpdateApp',
  tabs: 'HomeTab',
  // `MainStack` shows one of these five sets of screens.
  waiting: 'Blank',
  converting: 'MorvaniUsersConverting',
  onboarding: 'OnboardLocaleStack',
  detecting: 'InitializingStack',
  main: 'MainTabbar',
} as const satisfies Record<string, RouteName>;

export type NavigatorName = keyof typeof firstRoutes;

export type ScreenEntry<Name extends RouteName = RouteName> = {
  navigators: NavigatorName[];
  /** The presentation in a stack, where it isn't the usual slide from the side. */
  options?: NativeStackNavigationOptions;
  initialParams?: Partial<RouteParams[Name]>;
} & (
  | { component: ComponentType; getComponent?: never }
  // Only for what a launch shows: it becomes part of the browser's first script.
  | { getComponent: () => ComponentType; component?: never }
);

export type Screens = { [Name in RouteName]?: ScreenEntry<Name> };
