/*
 * Shows who wrote a comment: the avatar, which opens the profile, then the name, and a badge if
 * the writer also started the thread. The thread's author comes from the context, so the badge can
 * appear only once the thread is known.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Row, Text } from '@/components/DesignKit';
import type { ForumComment } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { useThread } from '../ThreadContext';
import { isSameId } from '../tree/commentRows';

/**
 * An anonymous comment may come without a `userId`; the avatar then can't be pressed.
 */
interface CommentAuthorRowProps extends Pick<ForumComment, 'userId' | 'avatar'> {
  name?: string;
  avatarSize: number;
}

/**
 * A missing name becomes an empty text, which keeps "undefined" out of the accessibility label.
 */
export function CommentAuthorRow({ userId, avatar, name = '', avatarSize }: CommentAuthorRowProps) {
  const { author } = useThread();
  return (
    <Row>
      <TouchableDebounce
        accessibilityLabel={`Trang cá nhân của ${name}`}
        disabled={!userId}
        onPress={() => userId && NavigationServices.navigate('PublicProfile', { userId })}
      >
        <Avatar size={avatarSize} source={{ uri: avatar }} />
      </TouchableDebounce>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {isSameId(userId, author.userId) && (
        <>
          <View style={styles.dot} />
          <Text style={styles.badge}>Tác giả</Text>
        </>
      )}
    </Row>
  );
}

/**
 * The name shrinks and the badge doesn't, so a long name is cut off before it pushes the badge
 * out.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1, fontSize: FSize.S12, fontWeight: '700', marginLeft: AppSpaces.S16 },
  dot: {
    backgroundColor: AppColors.tertiary_grey,
    borderRadius: 2,
    height: AppSpaces.S4,
    marginHorizontal: AppSpaces.S8,
    width: AppSpaces.S4,
  },
  badge: { color: AppColors.error, flexShrink: 0, fontSize: FSize.S12 },
});
