import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '../actionTypes';

export const AuthPersistentActionTypes = actionTypes('@@login/', ['GET_INTRO_LIST_REQUEST', 'GET_INTRO_LIST_SUCCESS']);

export const GetIntroRequestAction = createAction(AuthPersistentActionTypes.GET_INTRO_LIST_REQUEST);
export const GetIntroSuccessAction = createAction<object[]>(AuthPersistentActionTypes.GET_INTRO_LIST_SUCCESS);
