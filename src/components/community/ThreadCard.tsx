import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { SeparatorLine } from '@/components/layout/SeparatorLine';
import { ViewMoreText } from '@/components/text/ViewMoreText';
import { alertMarkFailure, useThreadLike } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { openThread, openThreadGroup, openThreadMembers } from './openThread';
import { ThreadCardHeader } from './ThreadCardHeader';
import { ThreadGroupRow } from './ThreadGroupRow';
import { ThreadPhotoGrid } from './ThreadPhotoGrid';
import { ThreadReactionBar } from './ThreadReactionBar';

interface ThreadCardProps {
  data?: ForumThread;
  /** Shows the group at the bottom. */
  isShowInfoGroup?: boolean;
  /** The menu of the viewer's own thread. */
  onPressMore?: (thread: ForumThread) => void;
  style?: StyleProp<ViewStyle>;
}

/** An ordinary thread in a list. */
export const ThreadCard = memo(function ThreadCard({ data, ...others }: ThreadCardProps) {
  return data ? <Card data={data} {...others} /> : null;
});

function Card({ data, isShowInfoGroup, onPressMore, style }: ThreadCardProps & { data: ForumThread }) {
  const { description, imageNames, members, memberAvatars, comments, groupTitle, groupCover } = data;
  const { isLiked, likes, toggleLike } = useThreadLike(data, alertMarkFailure);

  return (
    // Not accessible itself, because screen readers can't reach the buttons inside a button.
    <TouchableDebounce
      accessibilityRole={undefined}
      accessible={false}
      activeOpacity={0.8}
      style={[styles.card, style]}
      onPress={() => openThread(data)}
    >
      <View style={styles.section}>
        <ThreadCardHeader thread={data} onPressMore={onPressMore} />
        <ViewMoreText content={description} numberOfLines={3} />
      </View>
      {imageNames?.length ? (
        <View style={styles.photos}>
          <ThreadPhotoGrid imageNames={imageNames} />
        </View>
      ) : (
        <SeparatorLine />
      )}
      <View style={styles.section}>
        <ThreadReactionBar
          avatars={memberAvatars}
          comments={comments}
          isLiked={isLiked}
          lieInWait={members}
          likes={likes}
          onLikePress={toggleLike}
          onStackUpPress={() => openThreadMembers(data)}
        />
        {isShowInfoGroup && (
          <ThreadGroupRow name={groupTitle} thumbnail={groupCover} onPress={() => openThreadGroup(data)} />
        )}
      </View>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S12,
    overflow: 'hidden',
    paddingVertical: AppSpaces.S16,
  },
  section: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  // The photos cover the card's border.
  photos: { marginHorizontal: -1 },
});
