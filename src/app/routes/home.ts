/*
 * Registers the home tab and the screens that open from the main navigator around it. `HomeTab` is
 * imported directly, while the others are deferred.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';
import { HomeTab } from '@/screens/home/HomeTab/HomeTab';

import type { Screens } from './types';

/**
 * `HomeTab` is the first route of `tabs`, so it is needed at launch and goes through
 * `getComponent` rather than a deferred import. `InAppPromotion` changes its animation but sets no
 * `presentation`.
 */
export const homeScreens: Screens = {
  EditCateHome: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/home/EditCateHome/EditCateHome'), 'EditCateHome'),
  },
  FavoriteList: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/home/FavoriteList/FavoriteList'), 'FavoriteList'),
  },
  FollowCate: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/home/FollowCate/FollowCate'), 'FollowCate'),
  },
  HomeTab: { navigators: ['tabs'], getComponent: () => HomeTab },
  InAppPromotion: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/home/InAppPromotion/InAppPromotion'), 'InAppPromotion'),
    options: { animation: 'slide_from_bottom' },
  },
  PickGroupProduct: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/home/PickGroupProduct/PickGroupProduct'), 'PickGroupProduct'),
  },
};
