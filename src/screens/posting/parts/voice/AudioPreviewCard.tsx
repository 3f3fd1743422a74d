/*
 * Shows a small player for the voice pitch: the time played and the length over a progress line,
 * and below them a row of buttons. It keeps no playback state of its own. Both halves read the
 * player's state through hooks, and the transport buttons act on that same shared player, so the
 * track has to be loaded by someone else. Deleting and recording again are left to the owner's
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import { formatPlayTime } from '@/components/voice/formatPlayTime';
import { ProgressLine } from '@/components/voice/ProgressLine';
import { RoundButton } from '@/components/voice/RoundButton';
import { useAudioPlaybackState, useAudioProgress } from '@/hooks/audio/playbackHooks';
import { END_TOLERANCE_S, player } from '@/platform/audio/player';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface AudioPreviewCardProps {
  isFocused: boolean;
  onDeletePress: () => void;
  onRenewPress: () => void;
}

/**
 * At 128 ms this comes to about eight updates a second.
 */
const PROGRESS_PERIOD_MS = 128;
/**
 * In seconds, and passed with a minus sign to jump back. The labels and icons of the two buttons
 * say 5 as well, so they have to change along with it.
 */
const JUMP_S = 5;
/**
 * Also the height of the controls row and the width of the play slot, so the row keeps its shape
 * while the button is absent.
 */
const PLAY_BUTTON_PX = 32;

/** Controls the track that the player holds. */
export function AudioPreviewCard(props: AudioPreviewCardProps) {
  return (
    <View style={styles.card}>
      <AudioProgressBar isFocused={props.isFocused} />
      <AudioPreviewControls {...props} />
    </View>
  );
}

function AudioProgressBar({ isFocused }: { isFocused: boolean }) {
  const { position, duration } = useAudioProgress(PROGRESS_PERIOD_MS, !isFocused);
  // The end counts as reached slightly early, within END_TOLERANCE_S of the length. Without the
  // first check a duration of 0 would count as ended at once, since position 0 is not below 0
  // minus the tolerance.
  const hasEnded = duration > 0 && position >= duration - END_TOLERANCE_S;
  return (
    <View>
      <View style={styles.times}>
        <Text style={[styles.time, position > 0 && styles.reached]}>{formatPlayTime(position)}</Text>
        <Text style={[styles.time, hasEnded && styles.reached]}>{formatPlayTime(duration)}</Text>
      </View>
      <ProgressLine
        value={position}
        max={duration}
        height={1}
        color={AppColors.primary_green}
        restColor={AppColors.tertiary_grey_3}
      />
    </View>
  );
}

/**
 * For 'stopped' a message takes the place of the transport buttons, while delete and record again
 * stay within reach. In a status other than playing, ready or paused, only the play button is left
 * out; its slot stays, so the jump buttons don't move sideways when it appears.
 */
function AudioPreviewControls({ isFocused, onDeletePress, onRenewPress }: AudioPreviewCardProps) {
  const status = useAudioPlaybackState(!isFocused);
  const isPlaying = status === 'playing';
  return (
    <View style={styles.controls}>
      <IconButton label="Xoá giọng rao" icon="delete" color={AppColors.primary_pink} onPress={onDeletePress} />
      {status === 'stopped' ? (
        <Text style={styles.time}>Không phát được giọng rao</Text>
      ) : (
        <View style={styles.transport}>
          <IconButton label="Lùi 5 giây" icon="backward_5s" onPress={() => player.skip(-JUMP_S)} />
          <View style={styles.playSlot}>
            {(isPlaying || status === 'ready' || status === 'paused') && (
              <RoundButton
                accessibilityLabel={isPlaying ? 'Tạm dừng giọng rao' : 'Nghe giọng rao'}
                icon={isPlaying ? 'ico_24_audiovisual_pause' : 'ico_24_audiovisual_play'}
                size={PLAY_BUTTON_PX}
                color={isPlaying ? AppColors.primary_pink : AppColors.black}
                iconColor={AppColors.white}
                onPress={player.togglePlayback}
              />
            )}
          </View>
          <IconButton label="Tới 5 giây" icon="forward_5s" onPress={() => player.skip(JUMP_S)} />
        </View>
      )}
      <IconButton label="Thu âm lại" icon="ico_24_actions_autorenew_black" onPress={onRenewPress} />
    </View>
  );
}

interface IconButtonProps {
  label: string;
  icon: IconName;
  color?: string;
  onPress: () => void;
}

/**
 * The button shows no text, so the label is what a screen reader has to go by.
 */
const IconButton = ({ label, icon, color, onPress }: IconButtonProps) => (
  <TouchableDebounce accessibilityLabel={label} hitSlop={HitSlop} onPress={onPress}>
    <Icon icon={icon} color={color} />
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  card: {
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S12,
    padding: AppSpaces.S16,
  },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: AppSpaces.S4 },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  reached: { color: AppColors.primary_green },
  controls: { alignItems: 'center', flexDirection: 'row', height: PLAY_BUTTON_PX, justifyContent: 'space-between' },
  transport: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S16 },
  playSlot: { width: PLAY_BUTTON_PX },
});
