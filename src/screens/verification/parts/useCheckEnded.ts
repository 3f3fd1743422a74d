import { useMount } from '@/hooks/lifecycle/useMount';
import { closeScreens } from '@/hooks/navigation/closeScreens';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';

import { PREPARING_SCREENS } from './preparingScreens';

/** For the result of an identity check: it mustn't uncover the screen that says that the check is under way. */
export function useCheckEnded(): void {
  const navigation = useStackNavigation();
  useMount(() => {
    if (navigation.getState().routes.some(({ name }) => name === 'WaitingVerifyID')) {
      navigation.dispatch(closeScreens([...PREPARING_SCREENS, 'WaitingVerifyID']));
    }
  });
}
