/*
 * Draws the document as SVG with lottie-web inside a plain view. One effect creates the player and
 * puts it in state once it has loaded; that state change lets the second effect pick between the
 * last frame and playing.
 */
import type { AnimationItem } from 'lottie-web';
// The light build doesn't evaluate expressions embedded in an animation.
import lottie from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { AnimationProps } from './types';

export function Animation({ source, isPlaying, loop = false, showLastFrame, onReady, style }: AnimationProps) {
  const box = useRef<View>(null);
  const [player, setPlayer] = useState<AnimationItem>();
  const ready = useEffectEvent(onReady);

  useEffect(() => {
    const item = lottie.loadAnimation({
      container: box.current as unknown as Element,
      renderer: 'svg',
      loop,
      autoplay: false,
      animationData: source,
    });
    // An asset with a `p` makes the player wait for its images, so `onReady` isn't called while
    // they are still blank.
    const hasImages = source.assets?.some(({ p }) => p);
    item.addEventListener(hasImages ? 'loaded_images' : 'DOMLoaded', () => {
      setPlayer(item);
      ready();
    });
    return () => item.destroy();
  }, [source, loop]);

  useEffect(() => {
    if (showLastFrame) {
      // Frames count from 0: a 60-frame animation ends at frame 59.
      player?.goToAndStop(player.totalFrames - 1, true);
    } else if (isPlaying) {
      player?.goToAndPlay(0, true);
    }
  }, [player, isPlaying, showLastFrame]);

  return <View ref={box} style={style} />;
}
