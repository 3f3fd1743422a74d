import { useState } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';

import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import type { IntroSlide } from '@/state/AuthPersistent/actions';

import { useAnimation } from './useAnimation';

interface IntroSlideItemProps {
  /** The index goes on past the end of the list, where the slides begin anew. */
  info: { item: IntroSlide; index: number };
  listDataLength: number;
  indexActive: number;
  imageWidth: number;
  imageHeight: number;
}

/** What there is to see before a slide's own picture, or without one. The built-in animations begin and end with it. */
const pictures: ImageRequireSource[] = [
  require('@/assets/intro/neighbours.webp'),
  require('@/assets/intro/meeting.webp'),
  require('@/assets/intro/handover.webp'),
  require('@/assets/intro/selling.webp'),
];

export function IntroSlideItem({ info, listDataLength, indexActive, imageWidth, imageHeight }: IntroSlideItemProps) {
  const { imageJson, imageUrl } = info.item;
  const position = info.index % listDataLength;
  const animation = useAnimation(imageJson);
  const isStill = useReducedMotion();
  const [hasPicture, setHasPicture] = useState(false);
  const [isReady, setReady] = useState(false);

  return (
    <View style={{ width: imageWidth, height: imageHeight }}>
      {!hasPicture && !isReady && (
        <Image source={pictures[position % pictures.length]} resizeMode="contain" style={styles.picture} />
      )}
      {!!imageUrl && (
        <Image
          source={{ uri: imageUrl }}
          resizeMode="contain"
          onLoad={() => setHasPicture(true)}
          style={styles.picture}
        />
      )}
      {animation && (
        <animation.Player
          source={animation.document}
          isPlaying={isReady && position === indexActive}
          isStill={isStill}
          onReady={() => setReady(true)}
          style={[styles.picture, !isReady && styles.hidden]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  hidden: { opacity: 0 },
});
