/*
 * Draws one comment or reply as a bubble with its author, badge, time, text and actions. Changes
 * run through `CommentsContext`: a row asks it to set the reply target, open the options or store
 * new fields, and gets the result back as a new `comment` prop. Without the context the row is
 * still drawn, but its buttons are disabled and a long press does nothing. `children` sit outside
 * the deleted/normal branch, so replies stay visible under a deleted comment.
 */
import { setStringAsync } from 'expo-clipboard';
import { memo, type ReactNode, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Row, Text } from '@/components/DesignKit';
import { isReply, type ProductCommentModel } from '@/models/ProductCommentModel';
import { deleteCommentOfProductService } from '@/services/product/productServices';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { toastReason } from '@/utils/toastReason';

import { type CommentOption, CommentsContext } from './CommentsContext';
import { CommentTime } from './CommentTime';
import { CommentVotes } from './CommentVotes';

interface CommentRowProps {
  comment: ProductCommentModel;
  style?: StyleProp<ViewStyle>;
  /** Shown under the bubble: its replies. */
  children?: ReactNode;
}

/**
 * `memo` skips rows whose props are unchanged, but a new context value still renders every mounted
 * row again, because `use` subscribes to it.
 */
export const CommentRow = memo(function CommentRow({ comment, style, children }: CommentRowProps) {
  const comments = use(CommentsContext);
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Ids may be numbers or route strings, so both sides are compared as strings: '3' matches 3. A
  // missing id or 0 matches nobody, which also keeps two missing ids from counting as equal.
  const isBy = (userId?: number | string) => !!userId && String(userId) === String(comment.userId);
  // The seller's badge wins when the viewer is the seller. If neither matches, the value is false
  // or empty and no text appears.
  const badge = isBy(comments?.ownerProductId) ? '• Chủ thớt' : isBy(viewerId) && '• Bạn';
  // The bubble always has a border, normally in its background colour, so marking the reply target
  // changes only the colour and shifts nothing.
  const bubbleStyle = [styles.bubble, comments?.replyTo?.id === comment.id && styles.replyTarget];

  // Runs when an option has been picked in the sheet. The row is marked as deleted only after the
  // backend has accepted; a rejection shows its reason and leaves the row alone. Copying a comment
  // without text does nothing.
  function onOption(option: CommentOption) {
    if (option === 'DELETE') {
      deleteCommentOfProductService(comment.id).then(
        () => comments?.updateComment(comment, { isDeleted: true }),
        toastReason,
      );
    } else if (comment.comment) {
      setStringAsync(comment.comment);
    }
  }

  return (
    <Row alignItems="flex-start" style={[styles.row, style]}>
      <Avatar size="small" source={{ uri: comment.avatar }} />
      <View style={styles.column}>
        {comment.isDeleted ? (
          <View style={bubbleStyle}>
            <Text style={styles.deleted}>Bình luận đã được xoá</Text>
          </View>
        ) : (
          <Pressable
            // Otherwise VoiceOver couldn't reach the buttons inside.
            accessible={false}
            style={bubbleStyle}
            tabIndex={-1}
            onLongPress={() => comments?.showOptionAComment(onOption)}
          >
            <Row style={styles.authorLine}>
              <Text numberOfLines={1} style={styles.author}>
                {comment.fullname}
              </Text>
              <Text numberOfLines={1} style={styles.badge}>
                {badge}
              </Text>
              <CommentTime disabled={!comments} time={comment.createdAt} />
            </Row>
            <Text>{comment.comment}</Text>
            <Row style={styles.actions}>
              {!isReply(comment) && (
                <TouchableDebounce disabled={!comments} hitSlop={HitSlop} onPress={() => comments?.setReplyTo(comment)}>
                  <Text style={styles.reply}>Đáp lại</Text>
                </TouchableDebounce>
              )}
              <CommentVotes comment={comment} />
            </Row>
          </Pressable>
        )}
        {children}
      </View>
    </Row>
  );
});

/**
 * `as const` keeps '700' a literal type, which `fontWeight` requires once the object is spread or
 * reused below.
 */
const caption = { color: AppColors.tertiary_grey, fontSize: FSize.S12, fontWeight: '700' } as const;

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S8 },
  column: { flex: 1 },
  bubble: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    marginBottom: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S8,
  },
  replyTarget: { borderColor: AppColors.primary_green },
  deleted: { color: AppColors.tertiary_grey, fontStyle: 'italic' },
  authorLine: { gap: AppSpaces.S4 },
  author: { ...caption, flexShrink: 1 },
  badge: { color: AppColors.primary_green, flexGrow: 1, flexShrink: 0, fontSize: FSize.S12, fontWeight: '600' },
  actions: { marginTop: AppSpaces.S8 },
  reply: caption,
});
