import { CommonActions } from '@react-navigation/native';

import { useMount } from '@/hooks/lifecycle/useMount';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import type { RouteName } from '@/models/routes';

const stepsOfCheck: RouteName[] = ['VerifyID', 'ChooseTypeOfDocument', 'TakeImageToVerify', 'WaitingVerifyID'];

/** For the result of an identity check: it mustn't uncover the screen that says that the check is under way. */
export function useCheckEnded(): void {
  const navigation = useStackNavigation();
  useMount(() => {
    const stack = navigation.getState();
    if (stack.routes.some(({ name }) => name === 'WaitingVerifyID')) {
      const routes = stack.routes.filter(({ name }) => !stepsOfCheck.includes(name));
      navigation.dispatch(CommonActions.reset({ ...stack, routes, index: routes.length - 1 }));
    }
  });
}
