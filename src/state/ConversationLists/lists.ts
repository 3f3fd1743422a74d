import { createAction, isAnyOf } from '@reduxjs/toolkit';
import type { UnknownAction } from 'redux';

import { InboxGetListByLastModifiedSuccessAction, InboxReceiveNewInboxAction } from '../InboxReducer/actions';
import { type ConversationListState, createConversationList } from '../InboxReducer/conversationList';

const isAboutAnyRow = isAnyOf(InboxReceiveNewInboxAction, InboxGetListByLastModifiedSuccessAction);

/** The conversations with one user or about one item, held while their screen is open. */
function createNarrowedList(prefix: string) {
  const list = createConversationList(prefix, 20);
  const ResetStateAction = createAction(`${prefix}RESET_STATE`);

  function reducer(state: ConversationListState = list.initState, action: UnknownAction): ConversationListState {
    if (ResetStateAction.match(action)) {
      return list.initState;
    }
    // Before its first request the list has no filter, and would take every conversation.
    return isAboutAnyRow(action) && !state.params ? state : list.reducer(state, action);
  }

  return { ...list, ResetStateAction, reducer };
}

export const narrowedLists = {
  ConversationsByUser: createNarrowedList('@@conversationByUser/'),
  ConversationsByProduct: createNarrowedList('@@conversationByProduct/'),
};
