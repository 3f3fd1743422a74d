import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>;

/** Closes a sheet or a popup when another screen covers it. iOS would show that screen as one more sheet. */
export function closeCoveredSheets<Action extends NavigationAction>(
  router: StackRouter<Action>,
  isSheet: (name: string) => boolean,
): Partial<StackRouter<Action>> {
  return {
    getStateForAction(...args) {
      const next = router.getStateForAction(...args);
      const covered = next?.routes.slice(0, -1).filter(({ name }) => isSheet(name));
      if (!next || !covered?.length) {
        return next;
      }
      const routes = next.routes.filter(route => !covered.includes(route));
      return { ...next, routes, index: routes.length - 1 } as typeof next;
    },
  };
}
