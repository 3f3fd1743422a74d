/*
 * Lays out the vote buttons, the comment count and, if a creation time is given, the thread's age.
 * Votes are passed down unchanged and presses come back up through the callbacks, since the bar
 * keeps no state of its own. The up vote alone takes a detour through voteUp, which adds the
 * rating check after the caller's handler.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { checkAndOpenRate } from '@/flows/community/checkAndOpenRate';
import type { VoteValue } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numberToK } from '@/utils/formatting';
import { fromNow } from '@/utils/fromNow';

import { Bouncing } from './Bouncing';
import { VoteButtons } from './VoteButtons';

interface ThreadVoteBarProps {
  vote?: VoteValue | null;
  votes?: number;
  comments?: number;
  createdAt?: string;
  onUpVote?: () => void;
  onDownVote?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The votes, comments and age of an anonymous thread. */
export const ThreadVoteBar = memo(function ThreadVoteBar({
  vote,
  votes,
  comments,
  createdAt,
  onUpVote,
  onDownVote,
  containerStyle,
}: ThreadVoteBarProps) {
  // Used for the label, the text and the bounce, so a missing count reads as 0 in all three.
  const commentCount = comments ?? 0;
  // The check follows the handler without waiting for any request that the handler started. It
  // does not look at vote either, so it also runs when the press withdraws an earlier up vote.
  const voteUp = () => {
    onUpVote?.();
    checkAndOpenRate();
  };

  return (
    <View style={[styles.bar, containerStyle]}>
      <VoteButtons vote={vote} votes={votes} onDownVote={onDownVote} onUpVote={voteUp} />
      <View accessible accessibilityLabel={`${commentCount} bình luận`} style={styles.comments}>
        <Icon color={AppColors.tertiary_grey} icon="textsms" size="small" />
        <Bouncing value={commentCount}>
          <Text style={styles.number}>{numberToK(commentCount)}</Text>
        </Bouncing>
      </View>
      {!!createdAt && <Text style={styles.time}>{fromNow(createdAt)}</Text>}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  comments: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S4, justifyContent: 'center' },
  number: { color: AppColors.tertiary_grey, fontSize: FSize.S12, fontWeight: '600' },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
