import type { AnimationItem } from 'lottie-web';
// This build evaluates no code of a document.
import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { AnimationProps } from './types';

export function Animation({ source, isPlaying, isStill, onReady, style }: AnimationProps) {
  const box = useRef<View>(null);
  const [player, setPlayer] = useState<AnimationItem>();
  const ready = useEffectEvent(onReady);

  useEffect(() => {
    const item = lottie.loadAnimation({
      container: box.current as unknown as Element,
      renderer: 'svg',
      loop: false,
      autoplay: false,
      animationData: source,
    });
    const hasPictures = source.assets?.some(({ p }) => p);
    item.addEventListener(hasPictures ? 'loaded_images' : 'DOMLoaded', () => {
      setPlayer(item);
      ready();
    });
    return () => item.destroy();
  }, [source]);

  useEffect(() => {
    if (isStill) {
      player?.goToAndStop(player.totalFrames - 1, true);
    } else if (isPlaying) {
      player?.goToAndPlay(0, true);
    }
  }, [player, isPlaying, isStill]);

  return <View ref={box} style={style} />;
}
