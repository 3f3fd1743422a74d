/*
 * Holds the hot and recent keywords together with the suggestions for the typed text. Two
 * independent requests fill it, each tracked in its own status field. useKeywordSuggestions runs
 * it through useReducer, so the state lives with the component that calls the hook.
 */
import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import type { SearchSuggestion } from '@/services/search/searchApis';
import { requestActions, trackRequest } from '@/state/core/requestActions';
import { actionTypes } from '@/utils/actionTypes';

const KeywordsSuggestionActionTypes = actionTypes('@@keywordSuggestion/', [
  'GET_KEYWORDS_REQUEST',
  'GET_SUGGEST_REQUEST',
]);

interface Keywords {
  /** The user's recent keywords. */
  listHistorySearchKey: string[];
  /** The hot keywords. */
  listHightSearchKey: string[];
}

export interface SuggestionState extends Keywords {
  status?: RequestStatus;
  /**
   * Undefined before the first success; an empty array means there is nothing to suggest.
   */
  listSuggest?: SearchSuggestion[];
  statusSuggest?: RequestStatus;
}

export const [GetKeywordsRequestAction, GetKeywordsSuccessAction, GetKeywordsFailureAction] = requestActions<
  void,
  Keywords
>(KeywordsSuggestionActionTypes.GET_KEYWORDS_REQUEST);
export const [GetSuggestRequestAction, GetSuggestSuccessAction, GetSuggestFailureAction] = requestActions<
  void,
  SearchSuggestion[]
>(KeywordsSuggestionActionTypes.GET_SUGGEST_REQUEST);

/**
 * The keyword lists start as empty arrays because the panels read their length at once.
 */
export const initState: SuggestionState = { listHistorySearchKey: [], listHightSearchKey: [] };

export const keywordSuggestionReducer = createReducer(initState, builder => {
  builder
    .addCase(GetKeywordsSuccessAction, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(GetSuggestSuccessAction, (state, { payload }) => {
      // createReducer hands over an Immer draft, so this assignment leaves the old state
      // unchanged.
      state.listSuggest = payload;
    });
  trackRequest(builder, KeywordsSuggestionActionTypes.GET_KEYWORDS_REQUEST, 'status');
  trackRequest(builder, KeywordsSuggestionActionTypes.GET_SUGGEST_REQUEST, 'statusSuggest');
});
