/*
 * Draws one row with the followers, the comment count and a like button. It holds no state: the
 * figures and the liked flag arrive as props and presses leave through two callbacks, so the thumb
 * changes colour only after the parent passes a new isLiked. Because of memo the row is skipped
 * while its props are shallowly equal, which a fresh avatars array or callback from the parent
 * undoes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { StackUpAvatars } from '@/components/people/StackUpAvatars';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numberToK } from '@/utils/formatting';

interface ThreadReactionBarProps {
  /** The number of followers. */
  lieInWait?: number;
  avatars?: string[];
  likes?: number;
  /**
   * Null and a missing value both count as 0, whereas the default of likes covers only a missing
   * value.
   */
  comments?: number | null;
  /**
   * Picks the icon's colour and also the spoken action, so a liked thread with 5 likes is
   * announced as "Bỏ thích, 5 lượt thích".
   */
  isLiked?: boolean;
  onLikePress?: () => void;
  onStackUpPress?: () => void;
}

/** The followers, comments and likes of an ordinary thread. */
export const ThreadReactionBar = memo(function ThreadReactionBar({
  lieInWait,
  avatars,
  likes = 0,
  comments,
  isLiked = false,
  onLikePress,
  onStackUpPress,
}: ThreadReactionBarProps) {
  // A default in the parameter list would let null through to the label and to numberToK.
  const commentCount = comments ?? 0;
  return (
    <View style={styles.bar}>
      <View style={styles.followers}>
        <StackUpAvatars accessibilityLabel="Người hóng" avatars={avatars} onPress={onStackUpPress} />
        <Text numberOfLines={2} style={styles.note}>
          {lieInWait ? `${lieInWait} người hóng` : 'Chưa có người hóng'}
        </Text>
      </View>
      <View accessible accessibilityLabel={`${commentCount} bình luận`} style={styles.count}>
        <Icon color={AppColors.tertiary_grey_2} icon="sms" />
        <Text style={styles.number}>{numberToK(commentCount)}</Text>
      </View>
      <TouchableDebounce
        accessibilityLabel={`${isLiked ? 'Bỏ thích' : 'Thích'}, ${likes} lượt thích`}
        hitSlop={HitSlop}
        style={styles.count}
        onPress={onLikePress}
      >
        <Icon color={isLiked ? AppColors.primary_green : AppColors.tertiary_grey_2} icon="thumb_up" />
        <Text style={styles.number}>{numberToK(likes)}</Text>
      </TouchableDebounce>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12 },
  followers: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S8 },
  note: { color: AppColors.tertiary_grey, flexShrink: 1, fontSize: FSize.S12 },
  count: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  number: { fontSize: FSize.S12 },
});
