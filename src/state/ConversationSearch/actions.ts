import { createAction } from '@reduxjs/toolkit';

import type { ConversationSearchAllResult } from '@/models/chat/ConversationSearch';
import { actionTypes } from '@/utils/actionTypes';

import { requestActions } from '../core/requestActions';

export const ConversationSearchAllActionTypes = actionTypes('@@conversationSearchAll/', [
  'SEARCH_REQUEST',
  'RESET_STATE',
]);

/** The combined search, whose answer fills all three slices. */
export const [SearchRequestAction, SearchSuccessAction, SearchFailureAction] = requestActions<
  { search: string },
  ConversationSearchAllResult
>(ConversationSearchAllActionTypes.SEARCH_REQUEST);

/** Empties all three slices. */
export const ResetStateAction = createAction(ConversationSearchAllActionTypes.RESET_STATE);
