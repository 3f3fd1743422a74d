/*
 * Draws a comment whose author is known, by filling the shared frame with an author row, a like
 * button and the time. It works out from the ids whether the viewer wrote the comment, which
 * decides the menu that the frame offers. The like button is a component of its own and gets the
 * count and its toggle from a hook that works on the thread's tree.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { useCommentLike } from '@/hooks/community/useCommentMarks';
import type { ForumComment } from '@/models/ForumComment';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numberToK } from '@/utils/formatting';
import { fromNow } from '@/utils/fromNow';

import { useThread } from '../../ThreadContext';
import { isSameId } from '../../tree/commentRows';
import { CommentAuthorRow } from '../CommentAuthorRow';

import { CommentFrame } from './CommentFrame';

interface CommentItemProps {
  comment: ForumComment;
  /**
   * Sets the indent of the body as well, so the text stays in line with the name whatever size is
   * passed.
   */
  avatarSize?: number;
}

/** A comment or reply of an ordinary thread. */
export const CommentItem = memo(function CommentItem({ comment, avatarSize = AppSpaces.S40 }: CommentItemProps) {
  // The component is memoized, so a changed comment has to arrive as a new object. One that is
  // mutated in place wouldn't be drawn again.
  const { userId, fullname, avatar, createdAt } = comment;
  // Compared with the author's id below; when they are the same, the menu offers to edit and
  // delete instead of to reply and report.
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  return (
    <CommentFrame
      comment={comment}
      header={<CommentAuthorRow avatar={avatar} avatarSize={avatarSize} name={fullname} userId={userId} />}
      indent={avatarSize + AppSpaces.S16}
      isOwner={isSameId(userId, viewerId)}
      reactions={<LikeButton comment={comment} />}
      time={createdAt && fromNow(createdAt)}
    />
  );
});

function LikeButton({ comment }: { comment: ForumComment }) {
  const { tree } = useThread();
  // Takes the tree as well as the comment, so that the mark belongs to the thread and not to this
  // button alone.
  const { isLiked, likes, toggleLike } = useCommentLike(comment, tree);
  // The label tells the count even at zero, when no number is drawn: a comment without likes reads
  // "Thích bình luận, 0 lượt thích".
  return (
    <TouchableDebounce
      accessibilityLabel={`${isLiked ? 'Bỏ thích' : 'Thích'} bình luận, ${likes} lượt thích`}
      hitSlop={HitSlop}
      style={styles.like}
      onPress={toggleLike}
    >
      <Icon color={isLiked ? AppColors.primary_green : AppColors.tertiary_grey_2} icon="thumb_up" size="small" />
      {likes > 0 && <Text style={[styles.likes, isLiked && styles.liked]}>{numberToK(likes)}</Text>}
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  like: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  likes: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  liked: { color: AppColors.primary_green },
});
