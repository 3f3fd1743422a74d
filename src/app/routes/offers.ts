/*
 * Registers the routes for offers, price drops and bidding. The ten entries have the same shape:
 * the main navigator and a deferred component, without options or initial params. They therefore
 * open with the default animation, and whatever params a screen needs must come from the caller
 * that navigates to it.
 */
import { deferredScreen } from '@/components/deferred/deferredScreen';

import type { Screens } from './types';

/**
 * The type accepts known route names alone as keys, so a new screen needs its name in `RouteName`
 * first. The order of the entries doesn't choose a first screen: `firstRoutes` does that for each
 * navigator.
 */
export const offerScreens: Screens = {
  BiddingConfirmInformation: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/offers/BiddingConfirmInformation/BiddingConfirmInformation'),
      'BiddingConfirmInformation',
    ),
  },
  BiddingHistory: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/BiddingHistory/BiddingHistory'), 'BiddingHistory'),
  },
  DropPrice: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/DropPrice/DropPrice'), 'DropPrice'),
  },
  DropPriceMoreInfo: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/offers/DropPriceMoreInfo/DropPriceMoreInfo'),
      'DropPriceMoreInfo',
    ),
  },
  MakeOffer: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/MakeOffer/MakeOffer'), 'MakeOffer'),
  },
  MorvaniChatContentOffer: {
    navigators: ['main'],
    component: deferredScreen(
      () => import('@/screens/offers/MorvaniChatContentOffer/MorvaniChatContentOffer'),
      'MorvaniChatContentOffer',
    ),
  },
  PlaceBidEbay: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/PlaceBidEbay/PlaceBidEbay'), 'PlaceBidEbay'),
  },

  BiddingComments: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/BiddingComments/BiddingComments'), 'BiddingComments'),
  },
  BiddingListing: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/BiddingListing/BiddingListing'), 'BiddingListing'),
  },
  MyBiddingList: {
    navigators: ['main'],
    component: deferredScreen(() => import('@/screens/offers/MyBiddingList/MyBiddingList'), 'MyBiddingList'),
  },
};
