import { memo, useEffect, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { checkAndOpenRate } from '@/flows/community/checkAndOpenRate';
import type { VoteValue } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { numberToK } from '@/utils/formatting';
import { fromNow } from '@/utils/fromNow';

interface ThreadVoteBarProps {
  vote?: VoteValue | null;
  votes?: number;
  comments?: number;
  createdAt?: string;
  onUpVote?: () => void;
  onDownVote?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

const { primary_green, primary_pink, tertiary_grey } = AppColors;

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
  const isUp = vote === 'UP';
  const isDown = vote === 'DOWN';
  const score = votes ?? 0;
  const commentCount = comments ?? 0;

  const voteUp = () => {
    onUpVote?.();
    checkAndOpenRate();
  };

  return (
    <View style={[styles.bar, containerStyle]}>
      <View style={styles.votes}>
        <TouchableDebounce
          accessibilityLabel={isUp ? 'Bỏ bình chọn lên' : 'Bình chọn lên'}
          hitSlop={HitSlop}
          style={styles.button}
          onPress={voteUp}
        >
          <Icon
            color={isUp ? primary_green : tertiary_grey}
            icon={isUp ? 'thumb_up_alt' : 'thumb_up_black'}
            size="small"
          />
        </TouchableDebounce>
        <Bouncing value={score}>
          <Text
            accessibilityLabel={`${score} điểm bình chọn`}
            style={[styles.number, isUp && styles.up, isDown && styles.down]}
          >
            {score}
          </Text>
        </Bouncing>
        <TouchableDebounce
          accessibilityLabel={isDown ? 'Bỏ bình chọn xuống' : 'Bình chọn xuống'}
          hitSlop={HitSlop}
          style={styles.button}
          onPress={onDownVote}
        >
          <Icon
            color={isDown ? primary_pink : tertiary_grey}
            icon={isDown ? 'thumb_down_pink' : 'thumb_down_black'}
            size="small"
          />
        </TouchableDebounce>
      </View>
      <View accessible accessibilityLabel={`${commentCount} bình luận`} style={styles.comments}>
        <Icon color={tertiary_grey} icon="textsms" size="small" />
        <Bouncing value={commentCount}>
          <Text style={styles.number}>{numberToK(commentCount)}</Text>
        </Bouncing>
      </View>
      {!!createdAt && <Text style={styles.time}>{fromNow(createdAt)}</Text>}
    </View>
  );
});

/** Springs back to size whenever its value has changed. */
function Bouncing({ value, children }: { value: number; children: React.ReactElement }) {
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    scale.setValue(0.8);
    const spring = Animated.spring(scale, {
      toValue: 1,
      friction: 1,
      tension: 50,
      useNativeDriver: Platform.OS !== 'web',
    });
    spring.start();
    return () => spring.stop();
  }, [scale, value]);

  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  votes: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
  button: { alignItems: 'center', height: AppSpaces.S24, justifyContent: 'center', width: AppSpaces.S24 },
  number: { color: tertiary_grey, fontSize: FSize.S12, fontWeight: '600' },
  up: { color: primary_green },
  down: { color: primary_pink },
  comments: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: AppSpaces.S4, justifyContent: 'center' },
  time: { color: tertiary_grey, fontSize: FSize.S12 },
});
