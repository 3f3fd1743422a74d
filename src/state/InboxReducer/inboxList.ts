import type { Paging } from '../pagedList/pagedListOptions';

import { createConversationList } from './conversationList';

export const inboxList = createConversationList('@@inbox/', 150);

export const { OnFistLoadAction: InboxFirstLoadAction, ListSuccessAction: InboxGetListSuccessAction } = inboxList;
/** @unused Only the list itself dispatches these. */
export const { OnRefreshListAction: InboxGetListRefreshAction, ListFailureAction: InboxGetListFailureAction } =
  inboxList;

export const InboxGetListRequestAction = ({ limit, offset }: Paging) =>
  inboxList.ListRequestAction({ params: { limit, offset } });
