/*
 * Registers the routes for selling: the seller's product list, boosts, statistics and the steps
 * after a sale. `CarouselTab` is a tab, while the others open in the main navigator. The screens
 * are deferred.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * `BuyerConfirm` and `SellerRatingBuyer` turn off `gestureEnabled`, so a swipe back on iOS can't
 * dismiss them by accident; Android's back button isn't governed by this option. `CarouselTab`
 * shows `MyProductList`, so look for that name when changing the tab.
 */
export const sellingScreens: Screens = {
  BuyerConfirm: {
    navigators: ['main'],
    options: { gestureEnabled: false },
    component: deferredScreen(() => import('@/screens/selling/BuyerConfirm/BuyerConfirm'), 'BuyerConfirm'),
  },
  BoostSell: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/selling/BoostSell/BoostSell'), 'BoostSell'),
  },
  CarouselTab: {
    navigators: ['tabs'],
    component: deferredScreen(() => import('@/screens/selling/MyProductList/MyProductList'), 'MyProductList'),
  },
  ConfirmBoostAProduct: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/selling/ConfirmBoostAProduct/ConfirmBoostAProduct'),
      'ConfirmBoostAProduct',
    ),
  },
  StatisticAProduct: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/selling/StatisticAProduct/StatisticAProduct'),
      'StatisticAProduct',
    ),
  },
  MySellingMarkAsSold: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/selling/MySellingMarkAsSold/MySellingMarkAsSold'),
      'MySellingMarkAsSold',
    ),
  },
  SellerRatingBuyer: {
    navigators: ['main'],
    options: { gestureEnabled: false },
    component: deferredScreen(
      () => import('@/screens/selling/SellerRatingBuyer/SellerRatingBuyer'),
      'SellerRatingBuyer',
    ),
  },
  TransactionSuccessful: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/selling/TransactionSuccessful/TransactionSuccessful'),
      'TransactionSuccessful',
    ),
  },
};
