/*
 * Loads suggestions for a changing text after a pause, and the hot and recent keywords on request.
 * An effect does the first by itself; loadHistory runs only when the caller calls it. Both report
 * through the reducer's actions.
 */
import { useEffect, useReducer } from 'react';

import { getKeywordHistoryService, getSuggestService } from '@/services/search/searchServices';

import {
  GetKeywordsFailureAction,
  GetKeywordsRequestAction,
  GetKeywordsSuccessAction,
  GetSuggestFailureAction,
  GetSuggestRequestAction,
  GetSuggestSuccessAction,
  initState,
  keywordSuggestionReducer,
} from './keywordSuggestionReducer';

export const MIN_SUGGESTION_LENGTH = 3;
const SUGGESTION_DEBOUNCE_MS = 450;

/**
 * Drops empty entries and repeats but keeps the order: ['a', '', 'b', 'a'] gives ['a', 'b'], and
 * undefined gives [].
 */
const distinct = (keywords?: string[]) => [...new Set(keywords?.filter(Boolean))];

/** Keeps the suggestions in step with the typed text. An answer to an earlier text is ignored. */
export function useKeywordSuggestions(text: string) {
  const [stateSuggest, dispatch] = useReducer(keywordSuggestionReducer, initState);

  useEffect(() => {
    if (text.length < MIN_SUGGESTION_LENGTH) {
      // Clears the old list, so that it does not show again when the text grows back to three
      // characters.
      dispatch(GetSuggestSuccessAction([]));
      return;
    }
    let isStale = false;
    const timer = setTimeout(() => {
      dispatch(GetSuggestRequestAction());
      getSuggestService(text).then(
        ({ dataArray }) => isStale || dispatch(GetSuggestSuccessAction(dataArray?.filter(row => row.suggestion) ?? [])),
        error => isStale || dispatch(GetSuggestFailureAction(error)),
      );
    }, SUGGESTION_DEBOUNCE_MS);
    // Within 450 ms the cleared timer prevents the request; later the request is already out, and
    // isStale drops its answer. This runs on unmount too.
    return () => {
      isStale = true;
      clearTimeout(timer);
    };
  }, [text]);

  function loadHistory() {
    dispatch(GetKeywordsRequestAction());
    getKeywordHistoryService().then(
      ({ data }) =>
        dispatch(
          GetKeywordsSuccessAction({
            listHistorySearchKey: distinct(data?.lastKeywords),
            listHightSearchKey: distinct(data?.hotKeywords),
          }),
        ),
      error => dispatch(GetKeywordsFailureAction(error)),
    );
  }

  return { stateSuggest, loadHistory };
}
