import { createReducer } from '@reduxjs/toolkit';

import { SetDataProductShareFacebookAction } from './actions';

/** The items that the user was invited to share, as in ":12:345". */
const initState = { productShareFacebook: '' };

export const ProductShareFacebookReducer = createReducer(initState, builder =>
  builder.addCase(SetDataProductShareFacebookAction, (state, { payload }) => {
    state.productShareFacebook += payload ? `:${payload}` : '';
  }),
);
