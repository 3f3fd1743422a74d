/*
 * Draws one image of a set and moves it with a zoom that the whole set shares. `zoomedIndex` says
 * whose zoom it is: the image with that index follows it, the others stay fitted. If
 * `useImageFallback` yields no picture, a thumbnail takes its place.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { Spinner, Thumbnail } from '@/components/DesignKit';
import { useImageFallback } from '@/components/media/useImageFallback';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { FITTED, type Zoom } from '@/utils/zoom';

interface ZoomableImageProps {
  uri?: string;
  index: number;
  zoom: SharedValue<Zoom>;
  zoomedIndex: SharedValue<number>;
  /** Called with the image's aspect ratio (width / height). */
  onLoad: (ratio: number) => void;
}

export function ZoomableImage({ uri, index, zoom, zoomedIndex, onLoad }: ZoomableImageProps) {
  const { picture, onError } = useImageFallback(uri);
  const [isLoaded, setLoaded] = useState(false);
  // Reads the shared values inside the worklet, so the image follows a gesture without a React
  // render.
  const animatedStyle = useAnimatedStyle(() => {
    const { scale, x, y } = zoomedIndex.get() === index ? zoom.get() : FITTED;
    // The moves come before the scale and are therefore in screen points: with x = 30 and a scale
    // of 2.5 the image moves by 30, not 75.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <Animated.View style={[styles.picture, animatedStyle]}>
      {picture ? (
        <Image
          accessibilityLabel=""
          // Zooming needs the full resolution.
          allowDownscaling={false}
          contentFit="contain"
          source={picture}
          style={StyleSheet.absoluteFill}
          transition={200}
          onError={onError}
          onLoad={({ source }) => {
            setLoaded(true);
            // An image of 1600 by 900 reports about 1.78.
            onLoad(source.width / source.height);
          }}
        />
      ) : (
        <Thumbnail width={AppSpaces.S160} height={AppSpaces.S160} borderRadius={AppSpaces.S16} />
      )}
      {!!picture && !isLoaded && <Spinner color={AppColors.white} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
