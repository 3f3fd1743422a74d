import { call, put } from 'typed-redux-saga';

import { searchAllOfChatService } from '@/services/inbox/inboxServices';

import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { latest } from '../core/watch';
import { watchPages } from '../pagedList/watchPages';

import { ResetStateAction, SearchFailureAction, SearchRequestAction, SearchSuccessAction } from './actions';
import { foundProducts, foundUsers } from './reducer';

/** A reset only cancels the search in flight. */
function* searchAll(action: ReturnType<typeof SearchRequestAction | typeof ResetStateAction>) {
  if (!action.payload) {
    return;
  }
  try {
    const result = yield* call(searchAllOfChatService, action.payload);
    yield* put(SearchSuccessAction({ ...result, textSearch: action.payload.search }));
  } catch (error) {
    yield* put(SearchFailureAction(error));
  }
}

export const conversationSearhOfAllWatcher = [
  latest([SearchRequestAction, ResetStateAction], cancelOnUserChange(searchAll)),
];

/** A late page must not join the rows of another text. */
const REPLACES_ROWS = [SearchSuccessAction, ResetStateAction];

export const conversationSearhOfUserWatcher = [watchPages(foundUsers, REPLACES_ROWS)];
export const conversationSearhOfProductWatcher = [watchPages(foundProducts, REPLACES_ROWS)];
