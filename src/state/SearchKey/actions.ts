import { createAction } from '@reduxjs/toolkit';

import { requestActions } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

const SearchKeyActionTypes = actionTypes('@@searchKey/', [
  'ON_FIRST_LOADING',
  'UPDATE_NEW_FEED_SEARCH_KEY_AFTER_UPDATE_PRODUCT_SUCCESS',
  'SAVE_KEYWORD_REQUEST_ACTION',
  'SAVE_KEYWORD_SUCCESS_ACTION',
  'SAVE_KEYWORD_FAILURE_ACTION',
  'KEYWORD_CHECK_IS_SAVED_REQUEST_ACTION',
  'KEYWORD_CHECK_IS_SAVED_SET_ID_ACTION',
  'SEARCH_KEY_GET_AN_ERROR',
  'RESET_STATE',
]);

export const KeywordListTypes = {
  ...actionTypes('@@KeywordList/', [
    'KEYWORD_LIST_REQUEST',
    'KEYWORD_LIST_SUCCESS',
    'KEYWORD_DELETE_REQUEST',
    'KEYWORD_DELETE_SUCCESS',
    'KEYWORD_DELETE_FAILURE',
  ]),
  KEYWORD_LIST_FAILTURE: '@@KeywordList/KEYWORD_LIST_FAILURE',
} as const;

const types = SearchKeyActionTypes;

export const OnFistLoadAction = createAction<unknown>(types.ON_FIRST_LOADING);
export const ResetStateAction = createAction(types.RESET_STATE);
export const UpdateNewsFeedSearchKeyAfterUpdateProductSuccessAction = createAction<{ id: number }>(
  types.UPDATE_NEW_FEED_SEARCH_KEY_AFTER_UPDATE_PRODUCT_SUCCESS,
);

export const SaveKeywordRequestAction = createAction<{ keyword: string }>(types.SAVE_KEYWORD_REQUEST_ACTION);
export const SaveKeywordSuccessAction = createAction(types.SAVE_KEYWORD_SUCCESS_ACTION);
export const SaveKeywordFailureAction = createAction<unknown>(types.SAVE_KEYWORD_FAILURE_ACTION);

export const KeywordCheckIsSavedRequestAction = createAction<string>(types.KEYWORD_CHECK_IS_SAVED_REQUEST_ACTION);
export const KeywordCheckIsSavedSetIdAction = createAction<number>(types.KEYWORD_CHECK_IS_SAVED_SET_ID_ACTION);
export const KeywordCheckIsSavedFailureAction = createAction<unknown>(types.SEARCH_KEY_GET_AN_ERROR);

export const [KeywordSavedDeleteRequestAction, KeywordSavedDeleteSuccessAction, KeywordSavedDeleteFailureAction] =
  requestActions<number>(KeywordListTypes.KEYWORD_DELETE_REQUEST);
