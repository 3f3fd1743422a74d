/*
 * Shows the replies loaded for one comment, with a button above for the rest and a pill below for
 * writing another. The replies live in the thread, and loading goes through the context.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { CommentRow } from '../parts/CommentRow';
import { CommentsContext } from '../parts/CommentsContext';
import { ShowMoreComments } from '../parts/ShowMoreComments';
import { WriteCommentPill } from '../parts/WriteCommentPill';

import { type CommentThread, replyList } from './commentLists';

/** A comment's replies, oldest first. They load only on request. */
export function SubComments({ comment }: { comment: CommentThread }) {
  const { loadReplies, setReplyTo } = use(CommentsContext)!;
  // A thread whose replies were never requested has none stored, so the initial list state stands
  // in.
  const { list, status, pageable } = comment.replies ?? replyList.initState;
  // With 5 replies counted and 2 loaded, the button offers 3 more.
  const remaining = (comment.replyCommentNumber ?? 0) - list.length;

  // The last page hides the button even if the count promises more. The list is copied because
  // reverse works in place and would reorder the stored state.
  return (
    <>
      {remaining > 0 && !pageable.last && (
        <ShowMoreComments
          loading={status === 'REQUEST'}
          title={`Xem ${remaining} đáp lại`}
          onPress={() => loadReplies(comment.id)}
        />
      )}
      {[...list].reverse().map(reply => (
        <CommentRow key={reply.id} comment={reply} style={styles.reply} />
      ))}
      {list.length > 0 && (
        <WriteCommentPill style={styles.pill} title="Nhấn để viết đáp lại" onPress={() => setReplyTo(comment)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  reply: { marginLeft: AppSpaces.S16 },
  pill: { height: AppSpaces.S40, marginLeft: AppSpaces.S48 },
});
