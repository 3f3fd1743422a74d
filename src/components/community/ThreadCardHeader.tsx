/*
 * Shows a thread's author and age, followed by one button that depends on the viewer. Comparing
 * the author's id with the profile id from the store selects the menu button for the viewer's own
 * thread and the bookmark for any other.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Avatar } from '@/components/people/Avatar';
import { Text } from '@/components/text/Text';
import { useThreadSave } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { userProfileIdSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { fromNow } from '@/utils/fromNow';

interface ThreadCardHeaderProps {
  thread: ForumThread;
  /**
   * Receives the whole thread, and only from the menu button; the bookmark never calls it.
   */
  onPressMore?: (thread: ForumThread) => void;
}

/** The author of a thread, with the bookmark, or the viewer's own thread's menu. */
export function ThreadCardHeader({ thread, onPressMore }: ThreadCardHeaderProps) {
  const { userId, avatar, fullname, createdAt } = thread;
  const viewerId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  // Called for the viewer's own threads too, although they show no bookmark, because a hook must
  // run on every render.
  const { isSaved, toggleSave } = useThreadSave(thread);
  // When this is empty, the line stays blank instead of showing the prefix alone. The text is
  // lowercased as it follows a word: "Hôm qua" would become "Đăng hôm qua".
  const age = fromNow(createdAt);

  // Number() lets a userId of '42' match a viewerId of 42. The check for a userId comes first
  // because Number(null) is 0, which would otherwise count as an id.
  return (
    <View style={styles.header}>
      <Avatar source={{ uri: avatar }} />
      <View style={styles.author}>
        <Text numberOfLines={1} style={styles.name}>
          {fullname}
        </Text>
        <Text numberOfLines={1} style={styles.time}>
          {age && `Đăng ${age.toLowerCase()}`}
        </Text>
      </View>
      {userId && Number(userId) === viewerId ? (
        <TouchableDebounce accessibilityLabel="Tuỳ chọn" hitSlop={HitSlop} onPress={() => onPressMore?.(thread)}>
          <Icon icon="more_horiz" />
        </TouchableDebounce>
      ) : (
        <TouchableDebounce accessibilityLabel={isSaved ? 'Bỏ lưu' : 'Lưu'} hitSlop={HitSlop} onPress={toggleSave}>
          <Icon
            color={isSaved ? AppColors.primary_green : AppColors.black}
            icon={isSaved ? 'bookmark' : 'bookmark_border'}
          />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * The author's column takes all the free width, which holds the button at the right edge and makes
 * long names end in an ellipsis.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, height: AppSpaces.S40 },
  author: { flex: 1 },
  name: { fontSize: FSize.S12, fontWeight: '700' },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
