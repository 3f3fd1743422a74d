/*
 * Shows a score between an up and a down button for both threads and comments. The chosen
 * direction comes only from the vote prop, which sets the icons, the colours and the spoken labels
 * together, so a press changes nothing here until the parent passes a new vote and score.
 * isComment changes the wording, shifts the row to the left and leaves out the bounce.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import type { VoteValue } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { Bouncing } from './Bouncing';

interface VoteButtonsProps {
  vote?: VoteValue | null;
  votes?: number;
  /** Told apart from the thread's own buttons by screen readers. */
  isComment?: boolean;
  onUpVote?: () => void;
  onDownVote?: () => void;
}

/**
 * Taken out at module level because the component and the style sheet below both use them.
 */
const { primary_green, primary_pink, tertiary_grey } = AppColors;

/** The score of an anonymous thread or comment between its two buttons. A thread's score bounces at each change. */
export function VoteButtons({ vote, votes, isComment = false, onUpVote, onDownVote }: VoteButtonsProps) {
  // A null or missing vote makes both flags false, which leaves both buttons and the score grey.
  const isUp = vote === 'UP';
  const isDown = vote === 'DOWN';
  const score = votes ?? 0;
  // The label names what a press will do, not the current state: a chosen up vote on a comment
  // gives "Bỏ bình chọn bình luận lên", an unchosen one on a thread "Bình chọn lên".
  const labelOf = (direction: string, isChosen: boolean) =>
    `${isChosen ? 'Bỏ bình chọn' : 'Bình chọn'}${isComment ? ' bình luận' : ''} ${direction}`;

  // Built once so that the bouncing and the plain variant show the same text. The up or down style
  // comes last in the array and so overrides the grey of the base style.
  const scoreText = (
    <Text
      accessibilityLabel={isComment ? `${score} điểm` : `${score} điểm bình chọn`}
      style={[styles.score, isUp && styles.up, isDown && styles.down]}
    >
      {score}
    </Text>
  );

  return (
    <View style={[styles.votes, isComment && styles.flush]}>
      <VoteButton
        color={isUp ? primary_green : tertiary_grey}
        icon={isUp ? 'thumb_up_alt' : 'thumb_up_black'}
        label={labelOf('lên', isUp)}
        onPress={onUpVote}
      />
      {isComment ? scoreText : <Bouncing value={score}>{scoreText}</Bouncing>}
      <VoteButton
        color={isDown ? primary_pink : tertiary_grey}
        icon={isDown ? 'thumb_down_pink' : 'thumb_down_black'}
        label={labelOf('xuống', isDown)}
        onPress={onDownVote}
      />
    </View>
  );
}

interface VoteButtonProps {
  color: ColorValue;
  icon: IconName;
  label: string;
  onPress?: () => void;
}

const VoteButton = ({ color, icon, label, onPress }: VoteButtonProps) => (
  <TouchableDebounce accessibilityLabel={label} hitSlop={HitSlop} style={styles.button} onPress={onPress}>
    <Icon color={color} icon={icon} size="small" />
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  votes: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
  // Puts the icon, not its button, in line with the comment's text.
  flush: { marginLeft: -AppSpaces.S4 },
  button: { alignItems: 'center', height: AppSpaces.S24, justifyContent: 'center', width: AppSpaces.S24 },
  score: { color: tertiary_grey, fontSize: FSize.S12, fontWeight: '600' },
  up: { color: primary_green },
  down: { color: primary_pink },
});
