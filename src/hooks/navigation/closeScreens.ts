import { CommonActions, type NavigationState } from '@react-navigation/native';

import type { RouteName } from '@/models/routes';

/** Takes these screens out of the stack to which it is dispatched. */
export const closeScreens =
  (names: RouteName[]) =>
  ({ routes, ...stack }: Readonly<NavigationState>) => {
    const others = routes.filter(({ name }) => !names.includes(name as RouteName));
    return CommonActions.reset({ ...stack, routes: others, index: others.length - 1 });
  };
