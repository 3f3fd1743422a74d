import { createReducer } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import type { ConversationSearchAllResult, SearchPage } from '@/models/chat/ConversationSearch';
import type { RequestStatus } from '@/models/RequestStatus';
import type { ConversationSearchQuery } from '@/services/inbox/inboxApis';
import { searchProductOfChatService, searchUserOfChatService } from '@/services/inbox/inboxServices';

import { trackRequest } from '../core/requestActions';
import { createPagedList } from '../pagedList/createPagedList';

import { ConversationSearchAllActionTypes, ResetStateAction, SearchSuccessAction } from './actions';

interface SearchAllState {
  searchStatus?: RequestStatus;
  /** Stays while a newer search runs, and when that fails. */
  searchResult?: ConversationSearchAllResult;
  error?: unknown;
}

const initState: SearchAllState = {};

export const ConversationSearchAllOfChat = createReducer(initState, builder => {
  builder
    .addCase(SearchSuccessAction, (state, { payload }) => {
      state.searchResult = payload;
    })
    .addCase(ResetStateAction, () => initState);
  trackRequest<SearchAllState>(builder, ConversationSearchAllActionTypes.SEARCH_REQUEST, 'searchStatus', 'error');
});

/** A list whose first page comes with the combined answer. Its further pages are asked for with that answer's text. */
function createResultList<Row>(
  prefix: string,
  service: (query: ConversationSearchQuery) => Promise<SearchPage<Row>>,
  pageOf: (result: ConversationSearchAllResult) => SearchPage<Row>,
  keyOf: (row: Row) => number,
) {
  const paged = createPagedList<Row, { search: string }>({
    types: {
      ON_FIRST_LOADING: `${prefix}ON_FIRST_LOADING`,
      LIST_REQUEST: `${prefix}SEARCH_REQUEST`,
      LIST_SUCCESS: `${prefix}SEARCH_SUCCESS`,
      LIST_FAILURE: `${prefix}SEARCH_FAILURE`,
      LIST_REFRESH: `${prefix}SEARCH_REFRESH`,
    },
    limit: 10,
    keyOf,
    service,
  });

  function reducer(state = paged.initState, action: UnknownAction) {
    if (SearchSuccessAction.match(action)) {
      const { dataArray, pageable } = pageOf(action.payload);
      const { params } = paged.firstPage({ search: action.payload.textSearch });
      return paged.reducer({ ...paged.initState, params }, paged.ListSuccessAction(dataArray, pageable));
    }
    return ResetStateAction.match(action) ? paged.initState : paged.reducer(state, action);
  }

  return { ...paged, reducer };
}

export const foundUsers = createResultList(
  '@@conversationSearchUser/',
  searchUserOfChatService,
  ({ users }) => users,
  ({ userId }) => userId,
);

export const foundProducts = createResultList(
  '@@conversationSearchProduct/',
  searchProductOfChatService,
  ({ products }) => products,
  ({ id }) => id,
);
