import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const searchScreens: Screens = {
  ChooseCateMutiSub: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/search/ChooseCateMutiSub/ChooseCateMutiSub'),
      'ChooseCateMutiSub',
    ),
  },
  MutiChooseOneStep: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/search/MutiChooseOneStep/MutiChooseOneStep'),
      'MutiChooseOneStep',
    ),
  },
};
