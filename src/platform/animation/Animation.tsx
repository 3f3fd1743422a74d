import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';

import type { AnimationProps } from './types';

export function Animation({ source, isPlaying, showLastFrame, onReady, style }: AnimationProps) {
  const player = useRef<LottieView>(null);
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
      loop={false}
      progress={showLastFrame ? 1 : 0}
      resizeMode="contain"
      onAnimationLoaded={onReady}
      style={style}
    />
  );
}
