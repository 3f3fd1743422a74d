/*
 * Plays a Lottie document in the native view, which an effect drives through a ref: each time
 * playback becomes due, it rewinds and starts. `progress` sets the frame to show outside playback.
 */
import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';

import type { AnimationProps } from './types';

export function Animation({ source, isPlaying, loop = false, showLastFrame, onReady, style }: AnimationProps) {
  const player = useRef<LottieView>(null);
  // `showLastFrame` wins, so nothing starts while both flags are set.
  const shouldPlay = isPlaying && !showLastFrame;

  useEffect(() => {
    if (shouldPlay) {
      player.current?.reset();
      player.current?.play();
    }
  }, [shouldPlay]);

  return (
    <LottieView
      ref={player}
      source={source}
      loop={loop}
      progress={showLastFrame ? 1 : 0}
      resizeMode="contain"
      // iOS loads the document while mounting, before the view can emit events, so `onAnimationLoaded` never fires.
      {...(Platform.OS === 'ios' ? { onLayout: onReady } : { onAnimationLoaded: onReady })}
      style={style}
    />
  );
}
