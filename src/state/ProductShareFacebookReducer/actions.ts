import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const ProductShareFacebookActionTypes = actionTypes('@@ProductShareFacebook/', ['SET_DATA_PRODUCT_SHARE_FACEBOOK']);

/** Carries an item's id. */
export const SetDataProductShareFacebookAction = createAction<string>(
  ProductShareFacebookActionTypes.SET_DATA_PRODUCT_SHARE_FACEBOOK,
);
