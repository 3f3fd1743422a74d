/*
 * Shows a thread with its comments and the composer, and ties the parts together. The route's ids
 * are checked first; a valid one mounts a `Thread`, which owns one comment tree for its lifetime.
 * The hooks for loading, for the user's actions and for the socket all work on that tree, and the
 * views below reach it through the context.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '@/components/CommonComponents';
import { Back, Header } from '@/components/DesignKit';
import { RecordError } from '@/components/feedback/RecordError';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { ForumThread } from '@/models/ForumThread';

import { CommentList } from './components/CommentList';
import { CommentComposer } from './components/Composer/CommentComposer';
import { NextThreadButtons } from './components/NextThreadButtons';
import { ThreadTitleBar } from './components/ThreadTitleBar';
import { type ThreadContextValue, ThreadProvider } from './ThreadContext';
import { createCommentTree } from './tree/createCommentTree';
import { useThreadActions } from './useThreadActions';
import { useThreadRecord } from './useThreadRecord';
import { useThreadRoom } from './useThreadRoom';

const THREAD_NOT_FOUND = 'Không tìm thấy bài viết.';

/**
 * One thread of the community with its comments. An anonymous one (`isZrk`) is kept current over the socket and leads
 * on to the next.
 */
export function ThreadDetail() {
  const { id, commentId, previewInfo } = useParams<'ThreadDetail'>();
  const leave = useLeave();
  // A missing or unreadable id becomes NaN, which fails the comparison below and leads to the
  // message that nothing was found.
  const threadId = Number(id);

  // The key joins both ids, so a change of either mounts a new `Thread` with an empty tree rather
  // than mixing two threads' comments.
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
          <RecordError notFoundText={THREAD_NOT_FOUND} />
        </>
      )}
    </KeyboardPage>
  );
}

interface ThreadProps {
  id: number;
  /**
   * The comment to open at. A route value that is missing, 0 or not a number arrives as undefined.
   */
  commentId?: number;
  previewInfo?: ForumThread;
}

function Thread({ id, commentId, previewInfo }: ThreadProps) {
  // The function is passed, not called, so React runs it once and later renders keep the same
  // tree.
  const [tree] = useState(createCommentTree);
  const { thread, changeThread, countComments, error, load } = useThreadRecord({ id, commentId, previewInfo, tree });
  const { actions, list, composer } = useThreadActions({ tree, countComments });
  useThreadRoom({ thread, tree, addAComment: actions.addAComment, changeThread });

  // Before the thread has arrived, all of these are undefined.
  const { id: threadId, localeId, isMember, isZrk, userId, groupId } = thread ?? {};
  // Depends on single fields instead of the thread, so a new score or count leaves the context as
  // it is and its readers don't render again.
  const context = useMemo(
    (): ThreadContextValue => ({ threadId, localeId, isMember, isZrk, author: { userId, groupId }, tree, ...actions }),
    [threadId, localeId, isMember, isZrk, userId, groupId, tree, actions],
  );

  // With a thread at hand, an error goes to the list and the page stays. Without one, the error or
  // the spinner takes the whole space.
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
      {!thread && (error ? <RecordError error={error} notFoundText={THREAD_NOT_FOUND} onPress={load} /> : <Loading />)}
    </ThreadProvider>
  );
}

const styles = StyleSheet.create({
  // The buttons that lead to the next thread float over it, clear of a composer of any height.
  list: { flex: 1 },
});
