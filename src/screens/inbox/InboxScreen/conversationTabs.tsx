import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useMemo } from 'react';
import { useSelector, useStore } from 'react-redux';

import { requestChangedRows } from '@/flows/inbox/catchUpInbox';
import type { ConversationItem } from '@/models/ConversationItem';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { type InboxTab, SetScreenFocused } from '@/state/InboxReducer/actions';
import { InboxFirstLoadAction, inboxList } from '@/state/InboxReducer/inboxList';
import { sessionIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { logEvent } from '@/utils/analytics';

import { isUnread } from '../parts/ConversationSummary';
import { InboxConversationList } from '../parts/InboxConversationList';
import { openConversation } from '../parts/openConversation';
import { useConversationList } from '../parts/useConversationList';

import { selectToggleHeight, selectViewOnlyUnread } from './UnreadOnlyToggle';

export const AllConversations = () => <ConversationsTab tab="ALL" />;
export const BuyingConversations = () => <ConversationsTab tab="BUYING" type="BUY" />;
export const SellingConversations = () => <ConversationsTab tab="SELLING" type="SELL" />;

const selectInbox = (state: RootState) => state.InboxReducer;

/** Every tab pages through the whole inbox, and shows the rows of its `type`. */
function ConversationsTab({ tab, type }: { tab: InboxTab; type?: ConversationItem['transactionType'] }) {
  const store = useStore<RootState>();
  const { load, ...inbox } = useConversationList(inboxList, selectInbox);
  const viewOnlyUnread = useSelector(selectViewOnlyUnread);
  const toggleHeight = useSelector(selectToggleHeight);
  const sessionId = useSelector(sessionIdSelector.selector, sessionIdSelector.equalityFn);

  // Runs again when a guest signs in, because the rows are then another user's.
  useLayoutEffect(() => {
    if (tab === 'ALL' || !selectInbox(store.getState()).list.length) {
      // Marked at once, so that neither the empty view nor stale rows flash before the placeholder.
      store.dispatch(InboxFirstLoadAction());
      return runAfterInteractions(() => load({}));
    }
  }, [tab, sessionId, store, load]);

  useFocusEffect(
    useCallback(() => {
      requestChangedRows();
      store.dispatch(SetScreenFocused(tab));
    }, [store, tab]),
  );

  const list = useMemo(
    () => inbox.list.filter(row => (!type || row.transactionType === type) && (!viewOnlyUnread || isUnread(row))),
    [inbox.list, type, viewOnlyUnread],
  );

  return (
    <InboxConversationList
      source={{ ...inbox, list }}
      type={type}
      confirmsInAlert={tab === 'ALL'}
      bottomInset={toggleHeight}
      onInboxItemPressed={openRow}
    />
  );
}

function openRow(row: ConversationItem): void {
  logEvent({ name: 'click_inbox_item' });
  openConversation(row);
}
