import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';

import type { AnimationProps } from './types';

export function Animation({ source, isPlaying, isStill, onReady, style }: AnimationProps) {
  const player = useRef<LottieView>(null);
  const moves = isPlaying && !isStill;

  useEffect(() => {
    if (moves) {
      player.current?.reset();
      player.current?.play();
    }
  }, [moves]);

  return (
    <LottieView
      ref={player}
      source={source}
      loop={false}
      progress={isStill ? 1 : 0}
      resizeMode="contain"
      onAnimationLoaded={onReady}
      style={style}
    />
  );
}
