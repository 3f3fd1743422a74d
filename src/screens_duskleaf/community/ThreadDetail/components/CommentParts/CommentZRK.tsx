import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import type { ForumComment } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { useIsTarget, useThread } from '../../ThreadContext';

/** A comment or reply of an anonymous thread. */
export const CommentZRK = memo(function CommentZRK({ comment }: { comment: ForumComment }) {
  const { setReplyTo } = useThread();
  const isTarget = useIsTarget(comment.id);
  return (
    <View style={isTarget && styles.target}>
      <Text style={styles.name}>{comment.fullname}</Text>
      {comment.isDeleted ? <Text>Bình luận này đã bị ẩn.</Text> : <ParsedContentText content={comment.comment} />}
      <TouchableDebounce onPress={() => setReplyTo(comment)}>
        <Text style={styles.name}>Đáp lại</Text>
      </TouchableDebounce>
    </View>
  );
});

const styles = StyleSheet.create({
  target: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16 },
  name: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
