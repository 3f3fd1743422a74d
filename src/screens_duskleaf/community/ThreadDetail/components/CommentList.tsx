/*
 * Lists a thread's text and comments, and decides what stands in for rows that are missing. The
 * rows and the loading state come from the tree in the context, while the thread and a failed
 * reload come in as props. Presses on the buttons go back to the tree, whose next state renders
 * the list again.
 */
import { memo, type Ref, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { LoadMoreError } from '@/components/lists/LoadMoreError';
import type { PagedListRef } from '@/components/lists/PagedList';
import type { ApiError } from '@/models/ApiError';
import type { ForumThread } from '@/models/ForumThread';
import { VirtualList } from '@/platform/list/VirtualList';
import { AppSpaces } from '@/theme/sizes';

import { useThread } from '../ThreadContext';
import type { CommentRow } from '../tree/commentRows';

import { ParentComment } from './CommentParts/ParentComment';
import { LoadNewerCommentsButton, LoadOlderCommentsButton } from './LoadCommentsButtons';
import { ThreadContent } from './ThreadContent';

/**
 * An estimate for rows that haven't been measured yet.
 */
const ROW_HEIGHT_PX = 120;

/**
 * The id stays with a comment when newer ones are put above it; an index would shift and give rows
 * the wrong identity.
 */
const keyOf = ({ comment }: CommentRow) => comment.id;
const renderRow = (row: CommentRow) => <ParentComment {...row} />;

interface CommentListProps {
  ref: Ref<PagedListRef>;
  thread: ForumThread;
  /** Why the thread couldn't be loaded again, which clears its comments. */
  reloadError?: ApiError;
  onReload: () => void;
}

/** The thread's text, followed by its comments. */
export const CommentList = memo(function CommentList({ ref, thread, reloadError, onReload }: CommentListProps) {
  const { tree } = useThread();
  // Takes in each change of the tree, whereas `memo` skips renders caused by the parent. `rows` is
  // undefined until there is something to list, and an empty array means there are no comments.
  const state = useSyncExternalStore(tree.subscribe, tree.getState);
  const { rows, loading, hasOlder, newerCommentNumber } = state;

  // A failed reload of the thread comes first, since the comments can't be loaded in a useful way
  // before it.
  const error = reloadError ?? state.error;
  // Repeats whichever step failed: the whole thread, or just the tree's page.
  const retry = () => void (reloadError ? onReload() : tree.loadNewer());
  // While older comments remain, this button takes the footer, and an error shows there only
  // without it.
  const olderButton = hasOlder && (
    <LoadOlderCommentsButton loading={loading.includes('OLDER')} onPress={() => tree.loadOlder()} />
  );
  // A live comment may have come before the first page failed.
  const footer = olderButton || (error && rows && <LoadMoreError title="Xảy ra lỗi!" onLoadMore={retry} />);

  // Without rows, the error fills the empty space; with rows, it moves to the footer so that they
  // stay readable.
  return (
    <VirtualList
      ref={ref}
      keepsPosition
      rows={rows ?? []}
      keyOf={keyOf}
      renderRow={renderRow}
      estimatedRowHeight={ROW_HEIGHT_PX}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, thread.isZrk && styles.aboveButtons]}
      ListHeaderComponent={
        <>
          <ThreadContent thread={thread} />
          {newerCommentNumber > 0 && (
            <LoadNewerCommentsButton loading={loading.includes('NEWER')} onPress={() => tree.loadNewer()} />
          )}
        </>
      }
      ListEmptyComponent={
        rows ? (
          <EmptyComments />
        ) : error ? (
          <ShowError containerStyle={styles.error} error={error} onPress={retry} />
        ) : (
          <FirstPageSpinner />
        )
      }
      ListFooterComponent={footer}
    />
  );
});

const FirstPageSpinner = () => <Spinner style={styles.spinner} />;

const EmptyComments = () => (
  <EmptyList
    containerStyle={styles.empty}
    emptyImage={ImagesPNG.emptyComment}
    message="Hãy để bình luận của bạn nào"
    title="Chưa có bình luận"
  />
);

/**
 * `flexGrow` lets the content fill the screen even when the list is short.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: AppSpaces.S16 },
  // The buttons that lead to the next thread float over the list's end.
  aboveButtons: { paddingBottom: AppSpaces.S80 },
  // Grows into the space that is left; at its picture's full height the button would be off the screen.
  error: { height: 280 },
  empty: { paddingVertical: AppSpaces.S16 },
  spinner: { marginVertical: AppSpaces.S24 },
});
