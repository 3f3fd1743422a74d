import { createReducer } from '@reduxjs/toolkit';

import type { RequestStatus } from '@/models/RequestStatus';
import type { Pageable } from '@/models/ResponseEnvelope';
import { trackRequest } from '@/state/core/requestActions';

import * as actions from './actions';

interface State {
  refreshing: boolean;
  firstLoading: boolean;
  emptyData: boolean;
  pageable: Pageable;
  offsetSearchIncreaseAfterExtend: number;
  productList?: { id: number }[];
  saveKeywordRequestStatus?: RequestStatus;
  /** The id of the keyword that was last saved, or found to be saved. */
  keywordSavedId?: number;
  keywordDeleteStatus?: RequestStatus;
  error?: unknown;
}

const initState: State = {
  refreshing: false,
  firstLoading: false,
  emptyData: false,
  pageable: { offset: 0, limit: 20, last: false },
  offsetSearchIncreaseAfterExtend: 0,
};

export const SearchKey = createReducer(initState, builder => {
  builder
    .addCase(actions.OnFistLoadAction, state => {
      state.firstLoading = true;
      state.productList = [];
    })
    .addCase(actions.UpdateNewsFeedSearchKeyAfterUpdateProductSuccessAction, (state, { payload }) => {
      state.productList = state.productList?.filter(({ id }) => id !== payload.id);
    })
    .addCase(actions.SaveKeywordRequestAction, state => {
      state.saveKeywordRequestStatus = 'REQUEST';
    })
    .addCase(actions.SaveKeywordSuccessAction, state => {
      state.saveKeywordRequestStatus = 'SUCCESS';
    })
    .addCase(actions.SaveKeywordFailureAction, (state, { payload }) => {
      state.saveKeywordRequestStatus = 'FAILURE';
      state.error = payload;
    })
    .addCase(actions.KeywordCheckIsSavedSetIdAction, (state, { payload }) => {
      state.keywordSavedId = payload;
    })
    .addCase(actions.KeywordSavedDeleteSuccessAction, state => {
      state.keywordSavedId = undefined;
    })
    .addCase(actions.ResetStateAction, () => initState);
  trackRequest(builder, actions.KeywordListTypes.KEYWORD_DELETE_REQUEST, 'keywordDeleteStatus', 'error');
});
