/*
 * Puts a top-level comment above its replies. The kind of thread picks both the comment and the
 * list, so an anonymous thread never mixes in parts that show a profile. The whole row goes to the
 * list, the comment alone to the item.
 */
import { StyleSheet, View } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { useThread } from '../../ThreadContext';
import type { CommentRow } from '../../tree/commentRows';
import { AnonymousReplyList, ReplyList } from '../ReplyLists';

import { CommentItem } from './CommentItem';
import { CommentZRK } from './CommentZRK';

/** A comment with its replies. */
export function ParentComment(row: CommentRow) {
  const { isZrk } = useThread();
  return (
    <View style={styles.entry}>
      {isZrk ? <CommentZRK comment={row.comment} /> : <CommentItem comment={row.comment} />}
      {isZrk ? <AnonymousReplyList {...row} /> : <ReplyList {...row} />}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { marginHorizontal: AppSpaces.S12, marginVertical: AppSpaces.S4 },
});
