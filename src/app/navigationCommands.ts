/*
 * Connects the events of `NavigationServices` to the navigation container for as long as the
 * calling component is mounted. Each event name maps to one container call, and a shared wrapper
 * drops events that arrive before the container is ready.
 */
import { type NavigationContainerRef, type ParamListBase, StackActions } from '@react-navigation/native';
import { useEffect } from 'react';

import { onUnusedBackButton } from '@/platform/backButton/backButton';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS, NavigationServices } from '@/utils/NavigationServices';

type Container = NavigationContainerRef<ParamListBase>;

/** Carries out what `NavigationServices` asks for; before the container is ready there is nothing to move. */
export function useNavigationCommands(container: Container): void {
  useEffect(() => {
    const commands: Record<string, (...args: any[]) => void> = {
      // Goes back to a screen that is open already.
      [NAVIGATION_ACTIONS.NAVIGATE]: (name, params) => container.navigate(name, params, { pop: true }),
      [NAVIGATION_ACTIONS.PUSH]: (name, params) => container.dispatch(StackActions.push(name, params)),
      [NAVIGATION_ACTIONS.REPLACE]: (name, params) => container.dispatch(StackActions.replace(name, params)),
      [NAVIGATION_ACTIONS.DISPATCH]: action => container.dispatch(action),
      [NAVIGATION_ACTIONS.GOBACK]: () => container.goBack(),
      [NAVIGATION_ACTIONS.RESET_ROOT]: () => {
        // Keeps only the first route's name, so its parameters and nested state are discarded and
        // the screen starts afresh.
        const first = container.getRootState()?.routes[0];
        container.resetRoot({ index: 0, routes: first ? [{ name: first.name }] : [] });
      },
    };
    onUnusedBackButton(NavigationServices.goBack);
    const handlers = Object.entries(commands).map(([name, carryOut]) => {
      const handler = (...args: unknown[]) => {
        // Checked on every event, not once at subscription, because the container may become ready
        // later.
        if (container.isReady()) {
          carryOut(...args);
        }
      };
      emitter.on(name, handler);
      // `off` needs the very function passed to `on`, hence the closure over `handler`.
      return () => emitter.off(name, handler);
    });
    return () => handlers.forEach(remove => remove());
  }, [container]);
}
