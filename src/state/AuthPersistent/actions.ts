import { createAction } from '@reduxjs/toolkit';

import type { SlateValue } from '@/models/SlateValue';
import { actionTypes } from '@/utils/actionTypes';

/** A slide of the intro shown before the first sign-in. */
export interface IntroSlide {
  title?: SlateValue;
  des: string;
  /** The URL of an animation. */
  imageJson?: string;
  imageUrl?: string;
  /** How long the slide stays, in ms. */
  delayTime?: number;
}

const AuthPersistentActionTypes = actionTypes('@@login/', ['GET_INTRO_LIST_REQUEST', 'GET_INTRO_LIST_SUCCESS']);

/** @unused The slides load without an action. */
export const GetIntroRequestAction = createAction(AuthPersistentActionTypes.GET_INTRO_LIST_REQUEST);
export const GetIntroSuccessAction = createAction<IntroSlide[]>(AuthPersistentActionTypes.GET_INTRO_LIST_SUCCESS);
