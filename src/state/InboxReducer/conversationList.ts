import type { UnknownAction } from 'redux';

import type { ConversationItem } from '@/models/ConversationItem';
import type { ConversationFilter } from '@/services/inbox/inboxApis';
import { getInboxListService } from '@/services/inbox/inboxServices';

import { createPagedList, type PagedListState } from '../pagedList/createPagedList';

import {
  DeleteABuyingConversationFailureAction,
  DeleteABuyingConversationRequestAction,
  DeleteABuyingConversationSuccessAction,
  InboxGetListByLastModifiedSuccessAction,
  InboxReceiveNewInboxAction,
  ToggleMuteNotificationFailureAction,
  ToggleMuteNotificationRequestAction,
  ToggleMuteNotificationSuccessAction,
} from './actions';

export type ConversationListState = PagedListState<ConversationItem, ConversationFilter>;

/** A paged list of conversations whose rows also follow live updates, mutes and deletes. */
export function createConversationList(prefix: string, limit: number) {
  const paged = createPagedList<ConversationItem, ConversationFilter>({
    types: {
      ON_FIRST_LOADING: `${prefix}ON_FIRST_LOADING`,
      LIST_REQUEST: `${prefix}INBOX_GET_LIST_REQUEST`,
      LIST_SUCCESS: `${prefix}INBOX_GET_LIST_SUCCESS`,
      LIST_FAILURE: `${prefix}INBOX_GET_LIST_FAILURE`,
      LIST_REFRESH: `${prefix}INBOX_GET_LIST_REFRESH`,
    },
    limit,
    keyOf: ({ conversationId }) => conversationId,
    async service(query) {
      const { dataArray, pageable } = await getInboxListService(query);
      return { dataArray, pageable: { limit: query.limit, offset: query.offset, last: pageable.last } };
    },
  });

  function reducer(state: ConversationListState = paged.initState, action: UnknownAction): ConversationListState {
    if (paged.ListFailureAction.match(action)) {
      // Unlike in other lists, a failed first load keeps the restored rows.
      return paged.reducer({ ...state, firstLoading: false }, action);
    }
    const rows = reduceRows(state.list, action, state.params ?? {});
    return rows === state.list ? paged.reducer(state, action) : paged.withRows(state, rows);
  }

  return { ...paged, reducer };
}

/** Rows that the action doesn't concern keep their identity. */
function reduceRows(rows: ConversationItem[], action: UnknownAction, filter: ConversationFilter): ConversationItem[] {
  const change = (key: 'id' | 'conversationId', value: number, fields: Partial<ConversationItem>) =>
    rows.map(row => (row[key] === value ? { ...row, ...fields } : row));

  if (InboxReceiveNewInboxAction.match(action)) {
    return withLiveUpdate(rows, action.payload, filter);
  }
  if (InboxGetListByLastModifiedSuccessAction.match(action)) {
    return withModified(rows, action.payload, filter);
  }
  if (ToggleMuteNotificationRequestAction.match(action)) {
    return change('conversationId', action.payload, { toggleMuting: true });
  }
  if (ToggleMuteNotificationSuccessAction.match(action)) {
    const { conversationId, canNotification } = action.payload;
    return change('conversationId', conversationId, { canNotification, toggleMuting: undefined });
  }
  if (ToggleMuteNotificationFailureAction.match(action)) {
    return change('conversationId', action.payload.conversationId, { toggleMuting: false });
  }
  if (DeleteABuyingConversationRequestAction.match(action)) {
    return change('id', action.payload, { deleting: true });
  }
  if (DeleteABuyingConversationSuccessAction.match(action)) {
    return rows.filter(({ id }) => id !== action.payload);
  }
  if (DeleteABuyingConversationFailureAction.match(action)) {
    return change('id', action.payload.id, { deleting: false });
  }
  return rows;
}

function withLiveUpdate(rows: ConversationItem[], update: Partial<ConversationItem>, filter: ConversationFilter) {
  const held = rows.find(({ conversationId }) => conversationId === update.conversationId);
  if (held) {
    return [{ ...held, ...update }, ...rows.filter(row => row !== held)];
  }
  return update.conversationId && belongsTo(filter, update)
    ? [{ ...update, isBlocked: false, canNotification: true } as ConversationItem, ...rows]
    : rows;
}

function withModified(rows: ConversationItem[], modified: ConversationItem[], filter: ConversationFilter) {
  // Not by `id`, which a row that began as a live update may lack.
  const held = new Map(rows.map(row => [row.conversationId, row]));
  // A row keeps its marks, or one that is being deleted would show again.
  const changed = modified
    .filter(row => belongsTo(filter, row))
    .map(row => {
      const { deleting, toggleMuting } = held.get(row.conversationId) ?? {};
      held.delete(row.conversationId);
      return { ...row, deleting, toggleMuting };
    });
  return changed.length ? [...changed, ...held.values()] : rows;
}

const belongsTo = ({ chatUserId, chatProductId }: ConversationFilter, row: Partial<ConversationItem>) =>
  (!chatUserId || [row.sellerUserId, row.buyerUserId].includes(chatUserId)) &&
  (!chatProductId || row.productId === chatProductId);
