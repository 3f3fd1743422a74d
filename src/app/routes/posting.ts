import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

export const postingScreens: Screens = {
  ChooseOneStep: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ChooseOneStep/ChooseOneStep'), 'ChooseOneStep'),
  },
  ChooseShoesSize: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ChooseShoesSize/ChooseShoesSize'), 'ChooseShoesSize'),
  },
  RecordPermission: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/RecordPermission/RecordPermission'), 'RecordPermission'),
  },
};
