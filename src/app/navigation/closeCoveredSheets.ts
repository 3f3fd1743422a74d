import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

import type { ScreenEntry } from '../routes/types';

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>;

const isSheet = ({ options }: Pick<ScreenEntry, 'options'>) => typeof options === 'object' && !!options.presentation;

/** Closes a sheet or a popup when another screen covers it. iOS would show that screen as one more sheet. */
export function closeCoveredSheets<Action extends NavigationAction>(
  router: StackRouter<Action>,
  screens: ({ name: string } & Pick<ScreenEntry, 'options'>)[],
): Partial<StackRouter<Action>> {
  const sheets = new Set(screens.filter(isSheet).map(({ name }) => name));
  return {
    getStateForAction(...args) {
      const next = router.getStateForAction(...args);
      const covered = next?.routes.slice(0, -1).filter(({ name }) => sheets.has(name));
      if (!next || !covered?.length) {
        return next;
      }
      const routes = next.routes.filter(route => !covered.includes(route));
      return { ...next, routes, index: routes.length - 1 } as typeof next;
    },
  };
}
