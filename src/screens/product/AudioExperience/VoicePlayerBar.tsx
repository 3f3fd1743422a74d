/*
 * Lies over the feed and controls the shared `player`, whose state and progress it reads through
 * hooks. It doesn't know which item is playing: `useFeedPlayback` chooses the track, and the feed
 * removes this bar while the pager moves.
 */
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HitSlop } from '@/components/buttons/HitSlop';
import { Text } from '@/components/DesignKit';
import { formatPlayTime } from '@/components/voice/formatPlayTime';
import { ProgressLine } from '@/components/voice/ProgressLine';
import { RoundButton } from '@/components/voice/RoundButton';
import { useAudioPlaybackState, useAudioProgress } from '@/hooks/audio/playbackHooks';
import { player } from '@/platform/audio/player';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Passed to `useAudioProgress` as the period of its updates.
 */
const PROGRESS_PERIOD_MS = 350;

/** Play or pause, the progress and the time left of the feed's pitch. */
export function VoicePlayerBar() {
  const { bottom } = useSafeAreaInsets();
  // Another screen is on top. Both playback hooks are told so.
  const isCovered = !useIsFocused();
  const state = useAudioPlaybackState(isCovered);
  const { position, duration } = useAudioProgress(PROGRESS_PERIOD_MS, isCovered);
  // Any state but 'playing' and 'stopped' shows the play button.
  const isPlaying = state === 'playing';

  // A stopped player is presented as a failure, in place of the controls. Otherwise the time left
  // is rounded and kept from going negative: 12.4 - 3.1 gives 9, and a position past the duration
  // gives 0.
  return (
    <View style={[styles.bar, { bottom: bottom + AppSpaces.S16 }]}>
      {state === 'stopped' ? (
        <Text style={styles.failure}>Không phát được giọng rao</Text>
      ) : (
        <>
          <RoundButton
            accessibilityLabel={isPlaying ? 'Tạm dừng giọng rao' : 'Nghe giọng rao'}
            icon={isPlaying ? 'ico_24_audiovisual_pause' : 'ico_24_audiovisual_play'}
            size={AppSpaces.S24}
            iconSize={AppSpaces.S18}
            color={AppColors.tertiary_grey_3}
            hitSlop={HitSlop}
            onPress={isPlaying ? player.pause : player.play}
          />
          <ProgressLine
            value={position}
            max={duration}
            height={AppSpaces.S4}
            color={AppColors.tertiary_grey_3}
            restColor={AppColors.black}
            style={styles.line}
          />
          <Text style={styles.time}>{formatPlayTime(Math.max(0, Math.round(duration - position)))}</Text>
        </>
      )}
    </View>
  );
}

/**
 * `box-none` lets touches on the bar's empty parts reach the card below, while its button still
 * responds. The wide right margin leaves room for the card's action buttons.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S16,
    left: AppSpaces.S16,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: AppSpaces.S72,
  },
  line: { flex: 1 },
  time: { color: AppColors.tertiary_grey_3, textAlign: 'center', width: AppSpaces.S60 },
  failure: { color: AppColors.tertiary_grey_2 },
});
