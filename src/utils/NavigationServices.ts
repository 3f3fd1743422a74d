import type { NavigationAction } from '@react-navigation/native';

import type { OpenRoute, RouteArgs, RouteName } from '@/models/routes';

import { emitter } from './emitter';

export const NAVIGATION_ACTIONS = {
  NAVIGATE: '@COMMON/NAVIGATE',
  REPLACE: '@STACK/REPLACE',
  DISPATCH: '@COMMON/DISPATCH',
  GOBACK: '@COMMON/GOBACK',
  RESET_ROOT: '@COMMON/RESET_ROOT',
  PUSH: '@STACK/PUSH',
} as const;

type Target = [name: string, params?: object];

/** The arguments that each command carries on the emitter. */
export type NavigationCommands = {
  [NAVIGATION_ACTIONS.NAVIGATE]: Target;
  [NAVIGATION_ACTIONS.REPLACE]: Target;
  [NAVIGATION_ACTIONS.PUSH]: Target;
  [NAVIGATION_ACTIONS.DISPATCH]: [action: NavigationAction];
  [NAVIGATION_ACTIONS.GOBACK]: [];
  [NAVIGATION_ACTIONS.RESET_ROOT]: [];
};

interface Container {
  getCurrentRoute(): { name: string; params?: object } | undefined;
  getRootState(): { routes: { name: string }[] } | undefined;
}

export type OpenScreen = <Name extends RouteName>(...args: RouteArgs<Name>) => void;

let container: Container | undefined;

const screenCommand =
  (command: 'NAVIGATE' | 'PUSH' | 'REPLACE'): OpenScreen =>
  (...args: unknown[]) =>
    emitter.emit(NAVIGATION_ACTIONS[command], ...(args as Target));

/** Navigates from anywhere, also outside components. Commands before the first screen are dropped. */
export const NavigationServices = {
  navigate: screenCommand('NAVIGATE'),
  push: screenCommand('PUSH'),
  replace: screenCommand('REPLACE'),
  /** Only for route names sent by the backend. An unknown name is ignored. */
  navigateUnchecked: (name: string) => emitter.emit(NAVIGATION_ACTIONS.NAVIGATE, name),
  dispatch: (action: NavigationAction) => emitter.emit(NAVIGATION_ACTIONS.DISPATCH, action),
  goBack: () => emitter.emit(NAVIGATION_ACTIONS.GOBACK),
  resetRoot: () => emitter.emit(NAVIGATION_ACTIONS.RESET_ROOT),
  getCurrentRoute: () => container?.getCurrentRoute() as OpenRoute | undefined,
  /** Links and push messages can't be routed until the tabs are mounted. */
  areTabsOpen: () => !!container?.getRootState()?.routes.some(({ name }) => name === 'MainTabbar'),
  setContainer(readyContainer: Container): void {
    container = readyContainer;
  },
};
