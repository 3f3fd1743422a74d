/*
 * Lists the comment threads, each row carrying its own replies beneath it. Scrolling to the end
 * loads nothing; further pages come from a button in the footer. The threads object serves both as
 * the list's source and as the origin of the button's state.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { fillAndCenter } from '@/components/feedback/fillAndCenter';
import { PagedList, type PagedListRef } from '@/components/lists/PagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { CommentRow } from '../parts/CommentRow';
import { ShowMoreComments } from '../parts/ShowMoreComments';

import type { CommentThread } from './commentLists';
import { SubComments } from './SubComments';
import type { useComments } from './useComments';

interface ParentCommentsListProps {
  ref: Ref<PagedListRef>;
  threads: ReturnType<typeof useComments>['threads'];
}

const ROW_HEIGHT_PX = 140;

/**
 * Defined outside the component, so its identity stays the same between renders.
 */
const renderThread = (thread: CommentThread) => (
  <CommentRow comment={thread} style={styles.row}>
    <SubComments comment={thread} />
  </CommentRow>
);

/**
 * Passed as onEndReached, so reaching the end has no effect and the footer button decides when to
 * load.
 */
const loadOnlyOnPress = () => {};

export function ParentCommentsList({ ref, threads }: ParentCommentsListProps) {
  // An empty list gets no button, even if its last page hasn't been reached; it is left to the
  // empty view.
  const hasMore = threads.list.length > 0 && !threads.pageable.last;
  // The footer calls retry for the next page, so the same button serves after a failed one. The
  // arrow function keeps the press event from being passed as an argument.
  return (
    <PagedList
      ref={ref}
      ListFooterComponent={
        <View style={styles.footer}>
          {hasMore && (
            <ShowMoreComments
              loading={threads.status === 'REQUEST'}
              title="Tải thêm bình luận"
              onPress={() => threads.retry()}
            />
          )}
        </View>
      }
      emptyView={
        <View style={fillAndCenter}>
          <Text style={styles.empty}>Chưa có bình luận nào!</Text>
        </View>
      }
      estimatedRowHeight={ROW_HEIGHT_PX}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      refreshControlProps={null}
      renderRow={renderThread}
      source={threads}
      onEndReached={loadOnlyOnPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingTop: AppSpaces.S16 },
  footer: { alignSelf: 'center', paddingTop: AppSpaces.S16 },
  empty: { color: AppColors.tertiary_grey, fontWeight: '700' },
});
