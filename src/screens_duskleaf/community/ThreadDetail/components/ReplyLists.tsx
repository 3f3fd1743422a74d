/*
 * Shows the replies under a comment in two layouts, one for ordinary and one for anonymous
 * threads. Both take a row of the comment tree, whose replies are newest first, and ask the tree
 * for more by the id of the row's comment. The control for more stands where older replies will
 * appear: above the list when the newest is at the bottom, below it when the newest is at the top.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useThread } from '../ThreadContext';
import type { CommentRow } from '../tree/commentRows';

import { CommentItem } from './CommentParts/CommentItem';
import { CommentZRK } from './CommentParts/CommentZRK';

/** An ordinary comment's replies, the newest at the bottom. */
export function ReplyList({ comment, replies, remaining, loadingReplies }: CommentRow) {
  const { tree } = useThread();
  // The list is copied before it is reversed, because reverse() works in place and would turn
  // round the array that the tree holds. With replies 9, 8 and 2 remaining, the link for 2 comes
  // first, then 8, then 9.
  return replies.length || remaining ? (
    <View style={styles.list}>
      {remaining > 0 && (
        <MoreRepliesLink loading={loadingReplies} remaining={remaining} onPress={() => tree.loadReplies(comment.id)} />
      )}
      {[...replies].reverse().map(reply => (
        <CommentItem key={reply.id} avatarSize={AppSpaces.S32} comment={reply} />
      ))}
    </View>
  ) : null;
}

interface MoreRepliesLinkProps {
  remaining: number;
  /**
   * Undefined counts as not loading. While true, the link is disabled, so the same replies aren't
   * requested again by a second press.
   */
  loading?: boolean;
  onPress: () => void;
}

/**
 * Shared by the link and the button so that both layouts word it alike.
 */
const moreReplies = (remaining: number) => `Xem thêm ${remaining} đáp lại`;

function MoreRepliesLink({ remaining, loading, onPress }: MoreRepliesLinkProps) {
  return (
    <TouchableDebounce
      disabled={loading}
      loading={loading}
      loadingProps={{ color: AppColors.tertiary_grey, size: 'small' }}
      style={styles.link}
      onPress={onPress}
    >
      <Text style={styles.linkText}>{moreReplies(remaining)}</Text>
      <Icon color={AppColors.tertiary_grey} icon="chevron_down" size="small" />
    </TouchableDebounce>
  );
}

/** An anonymous comment's replies, the newest at the top. */
export function AnonymousReplyList({ comment, replies, remaining, loadingReplies }: CommentRow) {
  const { tree } = useThread();
  // A comment can have remaining replies but none loaded yet. Then the button stands alone, and
  // the bordered block is left out so that no empty line is drawn beside it. The explicit `> 0`
  // matters too: a bare 0 would be rendered as text outside a Text element, which React Native
  // doesn't allow.
  return replies.length || remaining ? (
    <View style={styles.anonymousList}>
      {replies.length > 0 && (
        <View style={styles.thread}>
          {replies.map(reply => (
            <CommentZRK key={reply.id} comment={reply} />
          ))}
        </View>
      )}
      {remaining > 0 && (
        <Button
          buttonColor={AppColors.tertiary_grey_3}
          buttonStyle={styles.moreButton}
          height={AppSpaces.S40}
          loading={loadingReplies}
          title={moreReplies(remaining)}
          onPress={() => tree.loadReplies(comment.id)}
        />
      )}
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  list: { gap: AppSpaces.S8, marginLeft: AppSpaces.S56 },
  link: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    height: AppSpaces.S24,
    // In line with the replies' avatars.
    marginLeft: AppSpaces.S8,
  },
  linkText: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  anonymousList: { gap: AppSpaces.S8, marginLeft: AppSpaces.S48 },
  moreButton: { marginRight: AppSpaces.S8 },
  thread: {
    borderLeftColor: AppColors.tertiary_grey_3,
    borderLeftWidth: AppSpaces.S2,
    gap: AppSpaces.S4,
    paddingLeft: AppSpaces.S4,
  },
});
