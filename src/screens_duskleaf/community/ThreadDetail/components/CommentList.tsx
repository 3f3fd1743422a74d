import { memo, type Ref, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import { Spinner } from '@/components/DesignKit';
import { LoadMoreError } from '@/components/lists/LoadMoreError';
import type { PagedListRef } from '@/components/lists/PagedList';
import type { ForumThread } from '@/models/ForumThread';
import { VirtualList } from '@/platform/list/VirtualList';
import { AppSpaces } from '@/theme/sizes';

import { useThread } from '../ThreadContext';
import type { CommentRow } from '../tree/commentRows';

import { ParentComment } from './CommentParts/ParentComment';
import { LoadNewerCommentsButton, LoadOlderCommentsButton } from './LoadCommentsButtons';
import { ThreadContent } from './ThreadContent';

const ROW_HEIGHT_PX = 120;
/** Live comments push nothing along that is being read. */
const KEEP_POSITION = { minIndexForVisible: 0 };

const keyOf = ({ comment }: CommentRow) => comment.id;
const renderRow = (row: CommentRow) => <ParentComment {...row} />;

interface CommentListProps {
  ref: Ref<PagedListRef>;
  thread: ForumThread;
}

/** The thread's text, followed by its comments. */
export const CommentList = memo(function CommentList({ ref, thread }: CommentListProps) {
  const { tree } = useThread();
  const { rows, loading, error, hasOlder, newerCommentNumber } = useSyncExternalStore(tree.subscribe, tree.getState);

  const retry = () => void tree.loadNewer();
  const olderButton = hasOlder && (
    <LoadOlderCommentsButton loading={loading === 'OLDER'} onPress={() => tree.loadOlder()} />
  );
  // A live comment may have come before the first page failed.
  const footer = olderButton || (error && rows && <LoadMoreError title="Xảy ra lỗi!" onLoadMore={retry} />);

  return (
    <VirtualList
      ref={ref}
      rows={rows ?? []}
      keyOf={keyOf}
      renderRow={renderRow}
      estimatedRowHeight={ROW_HEIGHT_PX}
      maintainVisibleContentPosition={KEEP_POSITION}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, thread.isZrk && styles.aboveButtons]}
      ListHeaderComponent={
        <>
          <ThreadContent thread={thread} />
          {newerCommentNumber > 0 && (
            <LoadNewerCommentsButton loading={loading === 'NEWER'} onPress={() => tree.loadNewer()} />
          )}
        </>
      }
      ListEmptyComponent={
        rows ? <EmptyComments /> : error ? <ShowError error={error} onPress={retry} /> : <FirstPageSpinner />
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

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: AppSpaces.S16 },
  // The buttons that lead to the next thread float over the list's end.
  aboveButtons: { paddingBottom: AppSpaces.S80 },
  empty: { paddingVertical: AppSpaces.S16 },
  spinner: { marginVertical: AppSpaces.S24 },
});
