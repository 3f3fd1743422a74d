/*
 * Lists the comments that the user wrote in anonymous threads, ten to a page, and opens the thread
 * of a pressed one. The module-level list holds the pages, the hook loads them for the component,
 * and an app event about blocked threads refreshes them.
 */
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { PagedList } from '@/components/lists/PagedList';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { MyCommentEntry } from '@/models/ForumComment';
import { getMyCommentService } from '@/services/forum/forumServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { MyCommentItem } from './MyCommentItem';

const commentList = createPagedList<MyCommentEntry>({
  types: '@@CommentActivityBoard/',
  limit: 10,
  // The comment's own id is the key, because several comments can belong to one thread.
  keyOf: ({ id }) => id,
  service: getMyCommentService,
});

/**
 * An entry without a threadId ignores the press. The void drops the value of the expression, so
 * the handler returns nothing.
 */
const openThread = ({ threadId }: MyCommentEntry) =>
  void (threadId && NavigationServices.navigate('ThreadDetail', { id: threadId }));

const renderComment = (comment: MyCommentEntry) => <MyCommentItem data={comment} onPress={openThread} />;

/** The comments that the user wrote in anonymous threads. */
export function CommentActivityBoard() {
  // The query is empty but present, so the comments load without a district, unlike the threads in
  // BulletinActivityBoard.
  const comments = usePagedList(commentList, {});
  useAppEvent(AppEvents.BLOCK_THREAD_LIST_NEED_RELOAD, () => comments.refresh());

  return (
    <PagedList
      contentContainerStyle={styles.content}
      emptyView={
        <EmptyList
          emptyImage={ImagesPNG.emptyComment}
          message="Lướt tin để bình luận nào bạn."
          title="Chưa có bình luận trong tin nào"
        />
      }
      renderRow={renderComment}
      rowGap={AppSpaces.S16}
      source={comments}
    />
  );
}

const styles = StyleSheet.create({ content: { padding: AppSpaces.S16 } });
