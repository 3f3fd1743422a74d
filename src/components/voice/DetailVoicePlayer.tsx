/*
 * Loads an item's pitch once its URL has settled, plays it on repeat while the screen is focused,
 * and draws a button with a progress ring. The track goes to the shared player, whose state and
 * progress come back through hooks and decide the icon, the spinner and the ring. Pressing the
 * button also stores whether the next pitch should start by itself. Alongside, the furthest
 * position is remembered and sent once, on unmount.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useDispatch, useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { useAudioPlaybackState, useAudioProgress } from '@/hooks/audio/playbackHooks';
import { useSettledUrl } from '@/hooks/audio/useSettledUrl';
import { useVoiceTrack } from '@/hooks/audio/useVoiceTrack';
import { player } from '@/platform/audio/player';
import type { Progress } from '@/platform/audio/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { submitVoiceService } from '@/services/sound/soundServices';
import { ToggleAutoPlayInDetailAction } from '@/state/AppAudioConfig/actions';
import { detailAutoPlaySelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

interface DetailVoicePlayerProps {
  url?: string;
  /** The first part of the track's id. */
  id: string;
  isFocused: boolean;
  /**
   * Without it nothing is reported.
   */
  productId?: number;
}

const LOAD_DELAY_MS = 700;
const PROGRESS_PERIOD_MS = 256;
const SIZE_PX = 40;
/**
 * A stroke is centred on its path, so half of its 1 px width is taken off to keep the ring inside
 * the button.
 */
const RING_RADIUS_PX = (SIZE_PX - 1) / 2;
const RING_LENGTH_PX = 2 * Math.PI * RING_RADIUS_PX;

/** The round button on an item's photos that plays its pitch. Reports how far it was heard when it unmounts. */
export function DetailVoicePlayer({ url, id, isFocused, productId }: DetailVoicePlayerProps) {
  const dispatch = useDispatch();
  const autoPlay = useSelector(detailAutoPlaySelector.selector, detailAutoPlaySelector.equalityFn);
  // Waits before loading, so an item that is left quickly never loads its sound.
  const loadedUrl = useSettledUrl(url, LOAD_DELAY_MS);
  // The URL is part of the id, so a new pitch under the same prefix counts as another track.
  const track = loadedUrl
    ? { id: `${id}_${loadedUrl}`, url: loadedUrl, title: 'detail-track', artist: "Pellino's user" }
    : undefined;
  useVoiceTrack(track, {
    isFocused,
    repeats: true,
    // An interrupted track starts paused even when automatic playback is on.
    getStart: interrupted => ({ isPlaying: autoPlay && !interrupted }),
  });

  const isIdle = !isFocused || !track;
  const state = useAudioPlaybackState(isIdle);
  const progress = useAudioProgress(PROGRESS_PERIOD_MS, isIdle);
  // Gets the raw URL, not the settled one, so leaving before the load still reports a duration of
  // 0.
  useListenLog(productId, url, progress);

  // Must stay below the hooks, which have to run on every render.
  if (!track || state === 'stopped') {
    return null;
  }

  const isPlaying = isFocused && state === 'playing';
  // Without focus the button shows neither a spinner nor a pause icon, whatever the player's state
  // is.
  const isLoading = isFocused && (state === 'none' || state === 'connecting');

  const toggle = () => {
    // Presses while the sound is still loading do nothing.
    if (isPlaying || state === 'paused' || state === 'ready') {
      player.togglePlayback();
      // Uses the value from before the press: pausing stores false, and playing stores true.
      dispatch(ToggleAutoPlayInDetailAction(!isPlaying));
    }
  };

  return (
    <TouchableDebounce
      accessibilityLabel={isPlaying ? 'Tạm dừng giọng rao' : 'Nghe giọng rao'}
      aria-busy={isLoading}
      style={styles.button}
      onPress={toggle}
    >
      <View style={[styles.disc, isPlaying && styles.playingDisc]}>
        {isLoading ? (
          <ActivityIndicator color={AppColors.white} />
        ) : (
          <Icon icon={isPlaying ? 'ico_24_audiovisual_pause' : 'notice'} color={AppColors.white} />
        )}
      </View>
      {!isLoading && <ProgressRing {...progress} />}
    </TouchableDebounce>
  );
}

/** Full until something has played. */
function ProgressRing({ position, duration }: Progress) {
  // Rounded to whole percents: 3 s of 20 s gives 0.15, a dash of about 18.4 px on a ring of about
  // 122.5 px.
  const share = duration > 0 && position > 0 ? Math.round((100 * position) / duration) / 100 : 1;
  return (
    <View style={styles.ring}>
      <Svg width={SIZE_PX} height={SIZE_PX}>
        <Circle
          cx={SIZE_PX / 2}
          cy={SIZE_PX / 2}
          r={RING_RADIUS_PX}
          fill="none"
          stroke={AppColors.white}
          strokeWidth={1}
          strokeDasharray={[share * RING_LENGTH_PX, RING_LENGTH_PX]}
        />
      </Svg>
    </View>
  );
}

/**
 * Collects progress in a ref, which causes no renders, and submits it when the component unmounts.
 */
function useListenLog(productId: number | undefined, audioUrl: string | undefined, { position, duration }: Progress) {
  const heard = useRef({ furthest: 0, duration: 0 });
  useEffect(() => {
    const before = heard.current;
    // The position falls back when the track repeats, so the maximum is kept. A duration of 0
    // doesn't erase a known one.
    heard.current = { furthest: Math.max(before.furthest, position), duration: duration || before.duration };
  }, [position, duration]);

  // An effect event, so the cleanup below sees the latest product and URL although its effect runs
  // only once.
  const submit = useEffectEvent(() => {
    if (audioUrl && productId) {
      const { furthest, duration: length } = heard.current;
      // Progress is polled and may miss the very end, so the last fraction is forgiven: for 20.2
      // s, reaching 20 s is enough. An unknown length never counts as whole.
      const isWhole = length > 0 && furthest >= Math.floor(length);
      const announce = () => emitter.emit(AppEvents.TOPVOICE_NEED_RELOAD);
      // The event is emitted after a failure too, which also keeps the rejection handled.
      submitVoiceService({ productId, audioUrl, duration: furthest, isWhole }).then(announce, announce);
    }
  });
  // The empty dependencies limit the cleanup to the unmount; with others it would submit on each
  // change.
  useEffect(() => () => submit(), []);
}

/**
 * The ring is turned by -90 degrees because an SVG circle's dash starts at the right, and progress
 * should start at the top.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: SIZE_PX / 2,
    height: SIZE_PX,
    justifyContent: 'center',
    marginBottom: AppSpaces.S16,
    width: SIZE_PX,
  },
  disc: {
    alignItems: 'center',
    backgroundColor: AppColors.primary_green,
    borderRadius: AppSpaces.S18,
    height: AppSpaces.S36,
    justifyContent: 'center',
    width: AppSpaces.S36,
  },
  playingDisc: { backgroundColor: AppColors.primary_pink },
  ring: { ...StyleSheet.absoluteFill, pointerEvents: 'none', transform: [{ rotate: '-90deg' }] },
});
