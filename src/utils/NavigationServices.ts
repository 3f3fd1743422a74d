import { emitter } from './emitter';

export const NAVIGATION_ACTIONS = {
  NAVIGATE: '@COMMON/NAVIGATE',
  REPLACE: '@STACK/REPLACE',
  DISPATCH: '@COMMON/DISPATCH',
  GOBACK: '@COMMON/GOBACK',
  RESET_ROOT: '@COMMON/RESET_ROOT',
  PUSH: '@STACK/PUSH',
} as const;

export interface CurrentRoute {
  name: string;
  params?: object;
}

interface Container {
  getCurrentRoute(): CurrentRoute | undefined;
  getRootState(): { routes: { name: string }[] } | undefined;
}

let container: Container | undefined;

const toRoute =
  (command: string) =>
  (...args: [route: string, params?: object]): void =>
    emitter.emit(command, ...args);

/** Moves the user between screens from code that is not a screen. Commands before the first screen are lost. */
export const NavigationServices = {
  navigate: toRoute(NAVIGATION_ACTIONS.NAVIGATE),
  push: toRoute(NAVIGATION_ACTIONS.PUSH),
  replace: toRoute(NAVIGATION_ACTIONS.REPLACE),
  dispatch: (action: object) => emitter.emit(NAVIGATION_ACTIONS.DISPATCH, action),
  goBack: () => emitter.emit(NAVIGATION_ACTIONS.GOBACK),
  resetRoot: () => emitter.emit(NAVIGATION_ACTIONS.RESET_ROOT),
  getCurrentRoute: () => container?.getCurrentRoute(),
  /** Whether the user is in the app: before, there is nothing that links and push messages could open. */
  areTabsOpen: () => !!container?.getRootState()?.routes.some(({ name }) => name === 'MainTabbar'),
  setContainer(ready: Container): void {
    container = ready;
  },
};
