/*
 * Turns a paged source of conversations into a list with mute, delete and open actions. Rows are
 * rendered through one stable callback, which dispatches to the store or asks for confirmation
 * first. A delete is confirmed either in an alert or in a modal driven by the id waiting to be
 * deleted. The list also remembers which row is swiped open, so that opening another closes it.
 * Loading and failure replace the list altogether.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import { ConfirmModal } from '@/components/feedback/ConfirmModal';
import { PagedList, type PagedSource } from '@/components/lists/PagedList';
import type { ConversationItem } from '@/models/ConversationItem';
import { alert } from '@/platform/alert/alert';
import {
  DeleteABuyingConversationRequestAction,
  ToggleMuteNotificationRequestAction,
} from '@/state/InboxReducer/actions';

import { ConversationRow, type SwipeableRef } from './ConversationRow';
import { ROW_HEIGHT_PX } from './ConversationSummary';
import { InboxPlaceHolder } from './InboxPlaceHolder';

interface InboxConversationListProps {
  source: PagedSource<ConversationItem>;
  /** "BUY" selects the buyer's empty message. */
  type?: ConversationItem['transactionType'];
  /** Confirms a delete in a system alert instead of the modal. */
  confirmsInAlert?: boolean;
  /** Extra space under the last row or the error view. */
  bottomInset?: number;
  /** Must be stable, or every row re-renders with the list. */
  onInboxItemPressed: (row: ConversationItem) => void;
}

const DELETE_QUESTION = 'Bạn có chắc chắn muốn xóa cuộc hội thoại này?';
const END_SPACE_PX = 25;

/** Every list of conversations: its rows and their actions, and the loading, empty and error states. */
export function InboxConversationList(props: InboxConversationListProps) {
  const { source, type, confirmsInAlert, bottomInset = 0, onInboxItemPressed } = props;
  // A source that reports no status is treated as loaded.
  const { status = 'SUCCESS', loadMore } = source;
  const dispatch = useDispatch();
  // Rows marked as deleting disappear at once, although the source still holds them. A row whose
  // mark is removed comes back.
  const list = useMemo(() => source.list.filter(({ deleting }) => !deleting), [source.list]);
  // Doubles as the modal's visibility: undefined means closed.
  const [idToDelete, setIdToDelete] = useState<number>();
  // Holds the ref of the row opened last, not its methods, hence the double current further down.
  const openRow = useRef<SwipeableRef>(null);

  // A list that shows none of the loaded rows can't be scrolled to its end.
  const showsNothing = status === 'SUCCESS' && !source.firstLoading && !list.length;
  // If 10 rows are loaded and all 10 are being deleted, the visible list is empty and the next
  // page is requested here. This also runs for a source without rows.
  useEffect(() => {
    if (showsNothing) {
      loadMore();
    }
  }, [showsNothing, loadMore]);

  // Keeps its identity while pages load, so rows needn't render again. Mute is sent with
  // conversationId but delete with id, and the two must not be swapped.
  const renderRow = useCallback(
    (row: ConversationItem) => (
      <ConversationRow
        row={row}
        onPress={onInboxItemPressed}
        onMute={() => dispatch(ToggleMuteNotificationRequestAction(row.conversationId))}
        onDelete={() =>
          confirmsInAlert
            ? alertDelete(() => dispatch(DeleteABuyingConversationRequestAction(row.id)))
            : setIdToDelete(row.id)
        }
        onOpen={swipeable => {
          // The check keeps a row that reports opening twice from closing itself. A remembered row
          // that has since unmounted has a null ref and is skipped.
          if (openRow.current !== swipeable) {
            openRow.current?.current?.close();
            openRow.current = swipeable;
          }
        }}
      />
    ),
    [confirmsInAlert, dispatch, onInboxItemPressed],
  );

  const hideModal = () => setIdToDelete(undefined);
  function confirmDelete() {
    hideModal();
    // Still the id from this render, although the modal was just told to hide. Comparing with
    // undefined lets an id of 0 through.
    if (idToDelete !== undefined) {
      dispatch(DeleteABuyingConversationRequestAction(idToDelete));
    }
  }

  // Must stay below the hooks, which have to run in the same order on every render.
  if (source.firstLoading) {
    return <InboxPlaceHolder />;
  }
  return (
    <>
      {status === 'FAILURE' ? (
        <ShowError
          error={source.error ?? {}}
          buttonText="Tải lại"
          containerStyle={{ marginBottom: END_SPACE_PX + bottomInset }}
          onPress={source.refresh}
        />
      ) : (
        <PagedList
          source={{ ...source, list, status }}
          renderRow={renderRow}
          estimatedRowHeight={ROW_HEIGHT_PX}
          emptyView={
            <EmptyList
              emptyImage={ImagesPNG.emptyComment}
              title="Chưa có tin nhắn nào"
              titleStyle={styles.emptyTitle}
              message={
                type === 'BUY'
                  ? 'Đi hỏi mua mặt hàng của hàng xóm nào'
                  : 'Đăng bán mặt hàng của bạn để hàng xóm hỏi mua nào.'
              }
            />
          }
          contentContainerStyle={{ paddingBottom: END_SPACE_PX + bottomInset }}
        />
      )}
      <ConfirmModal
        horizontal
        visibleModal={idToDelete !== undefined}
        title="Xóa cuộc hội thoại"
        subTitle={DELETE_QUESTION}
        onPrimaryButtonPressed={confirmDelete}
        onSencondaryButtonPressed={hideModal}
        onRequestClose={hideModal}
      />
    </>
  );
}

/**
 * Needs no state, because the row's delete is captured in the callback. Only the destructive
 * button calls it.
 */
const alertDelete = (onConfirm: () => void) =>
  alert('Xoá cuộc hội thoại', DELETE_QUESTION, [
    { text: 'Chắn chắn xoá', style: 'destructive', onPress: onConfirm },
    { text: 'Không', style: 'cancel' },
  ]);

const styles = StyleSheet.create({ emptyTitle: { fontWeight: '700', textAlign: 'center' } });
