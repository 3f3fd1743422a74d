import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const TooltipsActionTypes = actionTypes('@@tooltipsManagement/', [
  'PLACE_BID_TIP',
  'BIDDING_HELP_ALL_TIP',
  'BOOST_SELL_HELP_ALL_TIP',
  'SET_GUIDE_POST',
  'IGNORE_SELLER_SIGNIN_REQUIRED',
]);

export const PlaceBidTipAction = createAction<boolean>(TooltipsActionTypes.PLACE_BID_TIP);
export const BiddingHelpAllTipAction = createAction<boolean>(TooltipsActionTypes.BIDDING_HELP_ALL_TIP);
export const BoostSellHelpAllTipAction = createAction<boolean>(TooltipsActionTypes.BOOST_SELL_HELP_ALL_TIP);
export const SetGuidePostAction = createAction<boolean>(TooltipsActionTypes.SET_GUIDE_POST);
export const IgnoreSellerSignInRequireAction = createAction(TooltipsActionTypes.IGNORE_SELLER_SIGNIN_REQUIRED);
