import { CommonActions, type NavigationState } from '@react-navigation/native';

import type { RouteName } from '@/models/routes';

/** The screens on which an identity check is prepared. */
export const PREPARING_SCREENS: RouteName[] = ['VerifyID', 'ChooseTypeOfDocument', 'TakeImageToVerify'];

/** Takes these screens out of the stack to which it is dispatched. */
export const closeScreens =
  (names: RouteName[]) =>
  ({ routes, ...stack }: Readonly<NavigationState>) => {
    const others = routes.filter(({ name }) => !names.includes(name as RouteName));
    return CommonActions.reset({ ...stack, routes: others, index: others.length - 1 });
  };
