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
  PostDescription: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/PostDescription/PostDescription'), 'PostDescription'),
  },
  ProductEditting: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/ProductEditting/ProductEditting'), 'ProductEditting'),
  },
  RecordPermission: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/posting/RecordPermission/RecordPermission'), 'RecordPermission'),
  },
};
