/*
 * Shows the conversation that the route names, or a not-found view if its id is unusable.
 * `Conversation` creates one message list and hands the same object to the room, the sending hook
 * and the view, so received and sent messages meet there. The header record is loaded separately
 * and has its own context, so a reload of it leaves the context of ids and actions alone.
 */
import { useCallback, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual, useSelector, useStore } from 'react-redux';

import { Back, Header, NavigationMountedView } from '@/components/DesignKit';
import { RecordError } from '@/components/feedback/RecordError';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import { LoadMoreError } from '@/components/lists/LoadMoreError';
import type { PagedListRef } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { RootState } from '@/state/store';

import { ChatBlockedBanner } from './ChatBlockedBanner';
import { ChatContext, type ChatContextValue, ChatHeaderContext, NO_HEADER } from './ChatContext';
import { ChatMessageList, CONVERSATION_NOT_FOUND } from './ChatMessageList';
import { ChatHeaderActions } from './header/ChatHeaderActions';
import { ChatHeaderUserCard } from './header/ChatHeaderUserCard';
import { ChatProductBar } from './header/ChatProductBar';
import { createChatList } from './list/createChatList';
import { useChatHeader } from './useChatHeader';
import { useChatRoom } from './useChatRoom';
import { useChatSending } from './useChatSending';

/**
 * Builds a new object at each call, so it needs `shallowEqual`, or every change in the store would
 * render the screen again. A missing or non-numeric id becomes 0.
 */
const selectSelfInfo = ({ MyProfile: { userProfile } }: RootState): ChatContextValue['selfInfo'] => ({
  id: Number(userProfile.id) || 0,
  avatar: userProfile.avatar,
  name: userProfile.fullname,
});

/** One conversation between a buyer and a seller. */
export function Chat() {
  const { inboxId } = useParams<'Chat'>();
  const selfInfo = useSelector(selectSelfInfo, shallowEqual);
  const leave = useLeave();
  // Fifteen digits stay below `Number.MAX_SAFE_INTEGER`, so no id is rounded to another one. Both
  // `'7'` and 7 give 7, while -1 and `'1.5'` fail the pattern and give 0, which opens nothing.
  const conversationId = /^\d{1,15}$/.test(String(inboxId)) ? Number(inboxId) : 0;

  return (
    <KeyboardPage>
      {conversationId ? (
        <Conversation key={`${conversationId} ${selfInfo.id}`} conversationId={conversationId} selfInfo={selfInfo} />
      ) : (
        <>
          <Header leftComponent={<Back onPress={leave} />} />
          <RecordError notFoundText={CONVERSATION_NOT_FOUND} />
        </>
      )}
    </KeyboardPage>
  );
}

/**
 * Its key joins the conversation's and the user's ids, so a change of either mounts it anew with a
 * fresh list. A new name or avatar only passes through as props.
 */
function Conversation({ conversationId, selfInfo }: Pick<ChatContextValue, 'conversationId' | 'selfInfo'>) {
  const userId = selfInfo.id;
  const leave = useLeave();
  const listView = useRef<PagedListRef>(null);
  const store = useStore<RootState>();
  // Created once for each mount. The failed messages are read from the store at that moment,
  // without a subscription.
  const [list] = useState(() => createChatList(conversationId, userId, store.getState().ChatReducer.failedMessages));
  const { record, hasFailed, reload: reloadInitialize } = useChatHeader(conversationId);
  useChatRoom({ conversationId, userId, list, reloadHeader: reloadInitialize });

  const showNewest = useCallback(() => listView.current?.scrollToTop(), []);
  const sending = useChatSending({ conversationId, userId, list, onQueued: showNewest });
  const reloadAll = useCallback(() => Promise.all([reloadInitialize(), list.loadNewest()]), [reloadInitialize, list]);
  // `sending` is spread, so this value stays the same only as long as `useChatSending` returns the
  // same object.
  const context = useMemo(
    () => ({ conversationId, selfInfo, reloadInitialize, reloadAll, ...sending }),
    [conversationId, selfInfo, reloadInitialize, reloadAll, sending],
  );
  // Until then the list shows its own error view, which reloads the header too.
  const hasHistory = useSyncExternalStore(list.subscribe, () => list.getState().hasLoaded);

  // What stands below the messages depends on the header record, which tells whether a user is
  // blocked. With it comes the banner or the composer, after a failure a retry button, and nothing
  // while it is loading.
  return (
    <ChatContext value={context}>
      <ChatHeaderContext value={record ?? NO_HEADER}>
        <Header
          isEven={false}
          leftComponent={<Back onPress={leave} />}
          leftComponentFlex="free"
          centerComponent={<ChatHeaderUserCard />}
          centerCustomViewStyle={styles.userCard}
          rightComponent={<ChatHeaderActions />}
          rightComponentFlex="free"
        />
        {record && (
          <NavigationMountedView>
            <ChatProductBar />
          </NavigationMountedView>
        )}
        <ChatMessageList ref={listView} list={list} onReload={reloadAll} />
        {record ? (
          <NavigationMountedView>
            <ChatBlockedBanner />
          </NavigationMountedView>
        ) : (
          hasFailed &&
          hasHistory && <LoadMoreError title="Xảy ra lỗi!" buttonText="Tải lại" onLoadMore={reloadInitialize} />
        )}
      </ChatHeaderContext>
    </ChatContext>
  );
}

const styles = StyleSheet.create({
  userCard: { alignItems: 'flex-start', flex: 1 },
});
