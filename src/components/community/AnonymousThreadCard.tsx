/*
 * Lays out an anonymous thread's list card by filling ThreadCardFrame with a position tag, tools,
 * text, photos and a vote bar. The thread object feeds the vote hook, the bookmark and the menu
 * alike. The menu sits beside the frame and is opened through a ref from the button in the header.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { Text } from '@/components/text/Text';
import { useThreadVote } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppSpaces } from '@/theme/sizes';

import { AnonymousThreadMenu } from './AnonymousThreadMenu';
import { BookmarkToggle } from './BookmarkToggle';
import { openThread } from './openThread';
import { PositionTag } from './PositionTag';
import { ThreadCardFrame } from './ThreadCardFrame';
import { ThreadVoteBar } from './ThreadVoteBar';

interface AnonymousThreadCardProps {
  data: ForumThread;
  /**
   * Replaces the default openThread altogether, so a caller that passes its own function has to do
   * the opening too.
   */
  onPress?: (thread: ForumThread) => void;
}

/** An anonymous thread in a list. */
export const AnonymousThreadCard = memo(function AnonymousThreadCard({
  data,
  onPress = openThread,
}: AnonymousThreadCardProps) {
  // A thread with no id, or with 0, gets neither bookmark nor menu button. An empty description
  // becomes false, so the frame leaves out its text section and gives the pressable middle a
  // spoken label instead.
  const { id, areaText, distance, description, imageNames, comments, createdAt } = data;
  // AnonymousThreadMenu passes this ref on to ThreadActionSheet, which fills it with open and
  // close. Until that has mounted it is null, hence the optional call in the button.
  const menu = useRef<ActionSheetRef>(null);
  const { vote, votes, upVote, downVote } = useThreadVote(data, { optimistic: false });

  return (
    <>
      <ThreadCardFrame
        header={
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
        }
        text={
          !!description && (
            <Text numberOfLines={3} style={styles.description}>
              {description}
            </Text>
          )
        }
        imageNames={imageNames}
        footer={
          <ThreadVoteBar
            comments={comments}
            createdAt={createdAt}
            vote={vote}
            votes={votes}
            onDownVote={downVote}
            onUpVote={upVote}
          />
        }
        onPress={() => onPress(data)}
      />
      {/* Beside the card, which the browser would open at a press on the sheet. */}
      <AnonymousThreadMenu ref={menu} thread={data} />
    </>
  );
});

const styles = StyleSheet.create({
  header: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16, justifyContent: 'space-between' },
  tools: { flexDirection: 'row', gap: AppSpaces.S16 },
  description: { fontWeight: '700', lineHeight: 22 },
});
