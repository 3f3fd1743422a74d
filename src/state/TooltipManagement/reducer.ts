import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

interface TooltipManagementState {
  placeBidTip?: boolean;
  biddingHelpAllTip?: boolean;
  boostSellHelpAllTip?: boolean;
  /** True once the home screen can leave its first-use state. */
  guidePost?: boolean;
  /** The guest chose to sell without an account. */
  ignoreSellerSignIn?: boolean;
}

const initState: TooltipManagementState = {};

/** Which tips have been seen. */
export const TooltipManagement = createReducer(initState, builder =>
  builder
    .addCase(actions.PlaceBidTipAction, (state, { payload }) => {
      state.placeBidTip = payload;
    })
    .addCase(actions.BiddingHelpAllTipAction, (state, { payload }) => {
      state.biddingHelpAllTip = payload;
    })
    .addCase(actions.BoostSellHelpAllTipAction, (state, { payload }) => {
      state.boostSellHelpAllTip = payload;
    })
    .addCase(actions.SetGuidePostAction, (state, { payload }) => {
      state.guidePost = payload;
    })
    .addCase(actions.IgnoreSellerSignInRequireAction, state => {
      state.ignoreSellerSignIn = true;
    }),
);
