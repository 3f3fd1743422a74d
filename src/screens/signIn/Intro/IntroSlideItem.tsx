/*
 * Stacks up to three layers in one box: a bundled placeholder, the slide's remote image and its
 * animation. The placeholder goes away once either of the others reports that it has loaded. The
 * animation is mounted as soon as useAnimation delivers it, but stays transparent until its player
 * is ready, and it plays only while its slide is the active one.
 */
import { useState } from 'react';
import { Image, type ImageRequireSource, StyleSheet, View } from 'react-native';

import { useReducedMotion } from '@/platform/animation/useReducedMotion';
import type { IntroSlide } from '@/state/AuthPersistent/actions';

import { useAnimation } from './useAnimation';

interface IntroSlideItemProps {
  /** The carousel loops, so the index can exceed the list's length. */
  info: { item: IntroSlide; index: number };
  listDataLength: number;
  /**
   * Compared with the position in the list, not with info.index.
   */
  indexActive: number;
  imageWidth: number;
  imageHeight: number;
}

/**
 * Shown until a slide's own image loads, or if it has none. They match the bundled animations' first and last frame.
 */
const placeholders: ImageRequireSource[] = [
  require('@/assets/intro/neighbours.webp'),
  require('@/assets/intro/meeting.webp'),
  require('@/assets/intro/handover.webp'),
  require('@/assets/intro/selling.webp'),
];

export function IntroSlideItem({ info, listDataLength, indexActive, imageWidth, imageHeight }: IntroSlideItemProps) {
  const { imageJson, imageUrl } = info.item;
  // Page 6 of 4 slides is position 2. With more than four slides the placeholders repeat too, so
  // position 4 uses the first again.
  const position = info.index % listDataLength;
  const animation = useAnimation(imageJson);
  const reduceMotion = useReducedMotion();
  const [hasImage, setHasImage] = useState(false);
  // Intro keys this component by imageJson, so a slide with another animation starts again from
  // false.
  const [isReady, setReady] = useState(false);

  return (
    <View style={{ width: imageWidth, height: imageHeight }}>
      {!hasImage && !isReady && (
        <Image source={placeholders[position % placeholders.length]} resizeMode="contain" style={styles.image} />
      )}
      {!!imageUrl && (
        <Image source={{ uri: imageUrl }} resizeMode="contain" onLoad={() => setHasImage(true)} style={styles.image} />
      )}
      {animation && (
        <animation.Player
          source={animation.document}
          isPlaying={isReady && position === indexActive}
          showLastFrame={reduceMotion}
          onReady={() => setReady(true)}
          style={[styles.image, !isReady && styles.hidden]}
        />
      )}
    </View>
  );
}

/**
 * Absolute positioning lets the layers cover each other exactly, with the later ones on top.
 */
const styles = StyleSheet.create({
  image: { position: 'absolute', width: '100%', height: '100%' },
  hidden: { opacity: 0 },
});
