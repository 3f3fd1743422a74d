import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import type { ForumComment } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useIsTarget, useThread } from '../../ThreadContext';
import { CommentAuthorRow } from '../CommentAuthorRow';
import { CommentImage } from '../CommentImage';

interface CommentItemProps {
  comment: ForumComment;
  avatarSize?: number;
}

/** A comment or reply of an ordinary thread. */
export const CommentItem = memo(function CommentItem({ comment, avatarSize = AppSpaces.S40 }: CommentItemProps) {
  const { setReplyTo } = useThread();
  const isTarget = useIsTarget(comment.id);
  return (
    <View style={isTarget && styles.target}>
      <CommentAuthorRow
        avatar={comment.avatar}
        avatarSize={avatarSize}
        name={comment.fullname}
        userId={comment.userId}
      />
      <View style={{ marginLeft: avatarSize + AppSpaces.S16 }}>
        <ParsedContentText content={comment.comment} />
        {!!comment.image && <CommentImage imageName={comment.image} />}
        <TouchableDebounce onPress={() => setReplyTo(comment)}>
          <Text style={styles.reply}>Đáp lại</Text>
        </TouchableDebounce>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  target: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16 },
  reply: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
