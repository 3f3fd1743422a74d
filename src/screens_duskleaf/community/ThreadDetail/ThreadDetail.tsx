import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading, ShowError } from '@/components/CommonComponents';
import { Back, Header } from '@/components/DesignKit';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import type { PagedListRef } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { ForumComment } from '@/models/ForumComment';
import type { ForumThread } from '@/models/ForumThread';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { showToastEx } from '@/utils/showToastEx';

import { CommentList } from './components/CommentList';
import { CommentComposer, type CommentComposerRef } from './components/Composer/CommentComposer';
import { NextThreadButtons } from './components/NextThreadButtons';
import { ThreadTitleBar } from './components/ThreadTitleBar';
import { type ThreadContextValue, ThreadProvider } from './ThreadContext';
import { isSubComment } from './tree/commentRows';
import { createCommentTree } from './tree/createCommentTree';
import { useThreadRecord } from './useThreadRecord';
import { useThreadRoom } from './useThreadRoom';

const SCROLL_DELAY_MS = 250;

/** One thread of the community with its comments. */
export function ThreadDetail() {
  const { id, commentId, previewInfo } = useParams<'ThreadDetail'>();
  const leave = useLeave();
  const threadId = Number(id);

  return (
    <KeyboardPage>
      {threadId > 0 ? (
        <Thread
          key={`${id} ${commentId}`}
          id={threadId}
          commentId={Number(commentId) || undefined}
          previewInfo={previewInfo}
        />
      ) : (
        <>
          <Header leftComponent={<Back onPress={leave} />} />
          <ShowError error={{}} message="Không tìm thấy bài viết." buttonText="Quay lại" onPress={leave} />
        </>
      )}
    </KeyboardPage>
  );
}

interface ThreadProps {
  id: number;
  commentId?: number;
  previewInfo?: ForumThread;
}

function Thread({ id, commentId, previewInfo }: ThreadProps) {
  const [tree] = useState(createCommentTree);
  const list = useRef<PagedListRef>(null);
  const composer = useRef<CommentComposerRef>(null);
  const { thread, change, error, load } = useThreadRecord({ id, commentId, previewInfo, tree });

  const showNewest = useDebouncedCallback(() => {
    const newest = tree.getState().rows?.[0];
    if (newest) {
      list.current?.scrollToRow(newest.comment.id, 0);
    }
  }, SCROLL_DELAY_MS);
  const showParent = useDebouncedCallback(
    ({ parentCommentId }: ForumComment) => list.current?.scrollToRow(Number(parentCommentId), 0),
    SCROLL_DELAY_MS,
  );
  const focusOn = useLatestCallback((comment?: ForumComment) => {
    if (comment) {
      composer.current?.focus();
      list.current?.scrollToRow(comment.id, 0);
    }
  });

  const addAComment = useLatestCallback((comment: ForumComment) => {
    if (isSubComment(comment)) {
      tree.addReply(comment);
      showParent(comment);
    } else if (!tree.addComment(comment)) {
      showNewest();
    }
  });
  useThreadRoom({ thread, tree, addAComment, changeThread: change });

  const countComment = useLatestCallback((comment: ForumComment, difference: 1 | -1) => {
    // An anonymous thread's count arrives live.
    if (!thread?.isZrk && !isSubComment(comment)) {
      change({ comments: (thread?.comments ?? 0) + difference });
    }
  });

  const operations = useMemo(
    () => ({
      tree,
      addAComment(comment: ForumComment) {
        addAComment(comment);
        countComment(comment, 1);
      },
      removeAComment(comment: ForumComment) {
        tree.remove(comment.id);
        countComment(comment, -1);
      },
      updateAComment(comment: ForumComment) {
        tree.replace(comment);
        if (isSubComment(comment)) {
          showParent(comment);
        }
      },
      joinGroupSuccess() {
        showToastEx('Tham gia hội thành công!');
        change({ isMember: true });
      },
      setReplyTo(comment?: ForumComment) {
        tree.setReplyTo(comment);
        focusOn(comment);
      },
      setEditting(comment?: ForumComment) {
        tree.setEditting(comment);
        focusOn(comment);
      },
    }),
    [tree, addAComment, countComment, showParent, focusOn, change],
  );
  const { id: threadId, localeId, isMember, isZrk, userId, groupId } = thread ?? {};
  const context = useMemo(
    (): ThreadContextValue => ({ threadId, localeId, isMember, isZrk, author: { userId, groupId }, ...operations }),
    [threadId, localeId, isMember, isZrk, userId, groupId, operations],
  );

  return (
    <ThreadProvider value={context}>
      <ThreadTitleBar thread={thread} />
      {thread && (
        <>
          <View style={styles.list}>
            <CommentList ref={list} reloadError={error} thread={thread} onReload={load} />
            {isZrk && <NextThreadButtons id={thread.id} />}
          </View>
          <CommentComposer ref={composer} />
        </>
      )}
      {!thread && (error ? <ShowError error={error} onPress={load} /> : <Loading />)}
    </ThreadProvider>
  );
}

const styles = StyleSheet.create({
  // The buttons that lead to the next thread float over it, clear of a composer of any height.
  list: { flex: 1 },
});
