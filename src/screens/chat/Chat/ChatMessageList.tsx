/*
 * Draws the messages of one conversation as an inverted, paged list. Rows, load status and error
 * come from the store passed in as `list`, and each message is joined with its two neighbours
 * before it reaches the row component. Refreshing and the error view go to the parent's reload,
 * while loading more pages goes straight to the store.
 */
import { memo, type Ref, useMemo, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { Spinner } from '@/components/DesignKit';
import { RecordError } from '@/components/feedback/RecordError';
import { PagedList, type PagedListRef } from '@/components/lists/PagedList';
import type { MessageProps } from '@/components/messages/messageRules';
import { SPACING_VALUE } from '@/components/messages/messageStyle';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { ChatMessageItem } from './ChatMessageItem';
import type { ChatList } from './list/createChatList';

interface ChatMessageListProps {
  ref: Ref<PagedListRef>;
  list: ChatList;
  /** After the first page failed to load. */
  onReload: () => void;
}

export const CONVERSATION_NOT_FOUND = 'Không tìm thấy cuộc trò chuyện.';

/** Not the id where there is a guid, because the acknowledgement changes the id. */
const keyOf = ({ message }: MessageProps) => message.guid || String(message.id);
/**
 * Defined outside the component, so the list gets the same function on every render.
 */
const renderRow = (row: MessageProps) => <ChatMessageItem {...row} />;

export const ChatMessageList = memo(function ChatMessageList({ ref, list, onReload }: ChatMessageListProps) {
  // Both functions are handed over unbound, so they can't rely on `this`. `getState` has to return
  // the same object until something changes, or React would render again without end.
  const { listMessage, hasLoaded, status, error } = useSyncExternalStore(list.subscribe, list.getState);
  // A higher index is the previous message: in [c, b, a], b gets a as previous and c as next. At
  // the ends the missing neighbour is undefined. Rows are rebuilt only when the store hands out a
  // new array, so changing the old one in place would not show.
  const rows = useMemo(
    () =>
      listMessage.map((message, index) => ({
        message,
        previousMessage: listMessage[index + 1],
        nextMessage: listMessage[index - 1],
      })),
    [listMessage],
  );
  const retry = hasLoaded ? list.retry : onReload;

  return (
    <PagedList
      ref={ref}
      inverted
      source={{ list: rows, keyOf, status, error, refresh: onReload, loadMore: list.loadMore, retry }}
      renderRow={renderRow}
      errorView={
        <RecordError buttonText="Tải lại" error={error} notFoundText={CONVERSATION_NOT_FOUND} onPress={onReload} />
      }
      loadingMoreView={<Spinner accessibilityLabel="Đang tải" color={AppColors.tertiary_grey} style={styles.spinner} />}
      refreshControlProps={null}
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={Keyboard.dismiss}
      contentContainerStyle={styles.content}
    />
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACING_VALUE.SPACING_SIZE, paddingVertical: AppSpaces.S12 },
  spinner: { flexGrow: 0, marginVertical: AppSpaces.S12 },
});
