import { createAction } from '@reduxjs/toolkit';

import { actionTypes } from '@/utils/actionTypes';

const HistorySearchKeyActionTypes = actionTypes('@@historySearchKey/', [
  'GET_SEARCH_KEY_REQUEST',
  'GET_SEARCH_KEY_SUCCESS',
  'GET_SEARCH_KEY_ON_FIRST_REQUEST',
]);

export const GetSearchKeyOnFirstRequestAction = createAction(
  HistorySearchKeyActionTypes.GET_SEARCH_KEY_ON_FIRST_REQUEST,
);
export const GetSearchKeyRequestAction = createAction(HistorySearchKeyActionTypes.GET_SEARCH_KEY_REQUEST);
export const GetSearchKeySuccessAction = createAction<string[] | undefined>(
  HistorySearchKeyActionTypes.GET_SEARCH_KEY_SUCCESS,
);
