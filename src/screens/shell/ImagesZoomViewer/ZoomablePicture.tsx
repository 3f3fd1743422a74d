/*
 * Draws one place of the row in `ZoomablePictures`, which mounts the current picture and its
 * neighbours. The gestures there write `zoom` and `zoomed`, and this component only reads them. In
 * return it reports the loaded picture's proportions, which the row hands to `keepInView`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { Spinner, Thumbnail } from '@/components/DesignKit';
import { usePicture } from '@/components/media/usePicture';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { FITTED, type Zoom } from '@/utils/zoom';

interface ZoomablePictureProps {
  address?: string;
  index: number;
  zoom: SharedValue<Zoom>;
  zoomed: SharedValue<number>;
  /** Tells the picture's width by its height. */
  onLoad: (ratio: number) => void;
}

export function ZoomablePicture({ address, index, zoom, zoomed, onLoad }: ZoomablePictureProps) {
  const { picture, onError } = usePicture(address);
  const [isLoaded, setLoaded] = useState(false);
  const look = useAnimatedStyle(() => {
    // `zoomed` changes only when a gesture begins on another picture, so one left enlarged can
    // still shrink while it slides away.
    const { scale, x, y } = zoomed.get() === index ? zoom.get() : FITTED;
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <Animated.View style={[styles.picture, look]}>
      {picture ? (
        <Image
          accessibilityLabel=""
          // An enlarged picture needs all its points.
          allowDownscaling={false}
          contentFit="contain"
          source={picture}
          style={StyleSheet.absoluteFill}
          transition={200}
          onError={onError}
          onLoad={({ source }) => {
            setLoaded(true);
            // Taken from the loaded source, not from the view, which fills its place whatever the
            // picture's shape: 900 by 1200 gives 0.75.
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

/**
 * Centres the thumbnail and the spinner; the picture itself is absolute and ignores this.
 */
const styles = StyleSheet.create({
  picture: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
