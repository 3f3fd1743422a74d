import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackOptionsArgs } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteName, RouteParams } from '@/models/routes';

/** The app's navigators, each with its initial route. */
export const firstRoutes = {
  auth: 'Intro',
  inAppAuth: 'SignIn',
  phoneConverting: 'SignUpCreatePassword',
  socialConverting: 'SignUp',
  onboardLocale: 'SelectHomeLocale',
  createThread: 'CreateAThread',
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
  /**
   * Overrides the default slide-from-the-side presentation. Only a sheet or a popup has a `presentation`: on iOS, such a
   * screen closes when another covers it.
   */
  options?:
    NativeStackNavigationOptions | ((screen: NativeStackOptionsArgs<ParamListBase>) => NativeStackNavigationOptions);
  initialParams?: Partial<RouteParams[Name]>;
} & (
  | { component: ComponentType; getComponent?: never }
  // Only for screens shown at launch, since they go into the browser's initial bundle.
  | { getComponent: () => ComponentType; component?: never }
);

export type Screens = { [Name in RouteName]?: ScreenEntry<Name> };
