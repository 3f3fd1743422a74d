import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { useThreadVote } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { BookmarkToggle } from './BookmarkToggle';
import { openThread } from './openThread';
import { PositionTag } from './PositionTag';
import { ThreadMoreButton } from './ThreadMoreButton';
import { ThreadPhotoGrid } from './ThreadPhotoGrid';
import { ThreadVoteBar } from './ThreadVoteBar';

interface AnonymousThreadCardProps {
  data: ForumThread;
  onPress?: (thread: ForumThread) => void;
}

/** An anonymous thread in a list. */
export const AnonymousThreadCard = memo(function AnonymousThreadCard({
  data,
  onPress = openThread,
}: AnonymousThreadCardProps) {
  const { id, areaText, distance, description, imageNames, comments, createdAt } = data;
  const { vote, votes, upVote, downVote } = useThreadVote(data, { optimistic: false });

  return (
    // Not accessible itself, because screen readers can't reach the buttons inside a button.
    <TouchableDebounce
      accessibilityRole={undefined}
      accessible={false}
      activeOpacity={0.8}
      style={styles.card}
      onPress={() => onPress(data)}
    >
      <View style={styles.section}>
        <View style={styles.header}>
          <PositionTag areaText={areaText} distance={distance} />
          {!!id && (
            <View style={styles.tools}>
              <BookmarkToggle thread={data} />
              <ThreadMoreButton thread={data} />
            </View>
          )}
        </View>
        {!!description && (
          <Text numberOfLines={3} style={styles.description}>
            {description}
          </Text>
        )}
      </View>
      {!!imageNames?.length && (
        <View style={styles.photos}>
          <ThreadPhotoGrid imageNames={imageNames} />
        </View>
      )}
      <ThreadVoteBar
        comments={comments}
        containerStyle={styles.section}
        createdAt={createdAt}
        vote={vote}
        votes={votes}
        onDownVote={downVote}
        onUpVote={upVote}
      />
    </TouchableDebounce>
  );
});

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
  header: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, justifyContent: 'space-between' },
  tools: { flexDirection: 'row', gap: AppSpaces.S16 },
  description: { fontWeight: '700', lineHeight: 22 },
  // The photos cover the card's border.
  photos: { marginHorizontal: -1 },
});
