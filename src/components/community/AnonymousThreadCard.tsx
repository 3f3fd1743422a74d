import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { Text } from '@/components/text/Text';
import { useThreadVote } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { AnonymousThreadMenu } from './AnonymousThreadMenu';
import { BookmarkToggle } from './BookmarkToggle';
import { openThread } from './openThread';
import { PositionTag } from './PositionTag';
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
  const menu = useRef<ActionSheetRef>(null);
  const { vote, votes, upVote, downVote } = useThreadVote(data, { optimistic: false });

  return (
    <>
      {/* Not accessible itself, because screen readers can't reach the buttons inside a button. */}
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
                <TouchableDebounce accessibilityLabel="Tuỳ chọn" hitSlop={HitSlop} onPress={() => menu.current?.open()}>
                  <Icon icon="moreHorizontalIcon" />
                </TouchableDebounce>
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
      {/* Beside the card, which the browser would open at a press on the sheet. */}
      <AnonymousThreadMenu ref={menu} thread={data} />
    </>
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
