import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { Spinner } from '@/components/feedback/Spinner';
import { Thumbnail } from '@/components/media/Thumbnail';
import { useImageFallback } from '@/components/media/useImageFallback';
import { useReadableUri } from '@/platform/localFiles/useReadableUri';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { FITTED, type Zoom } from '@/utils/zoom';

interface ZoomableImageProps {
  /** A link or a local file. */
  uri?: string;
  index: number;
  zoom: SharedValue<Zoom>;
  zoomedIndex: SharedValue<number>;
  /** Called with the image's aspect ratio (width / height). */
  onLoad: (ratio: number) => void;
}

export function ZoomableImage({ uri, index, zoom, zoomedIndex, onLoad }: ZoomableImageProps) {
  const readableUri = useReadableUri(uri);
  const { picture, onError } = useImageFallback(readableUri);
  const [isLoaded, setLoaded] = useState(false);
  const animatedStyle = useAnimatedStyle(() => {
    const { scale, x, y } = zoomedIndex.get() === index ? zoom.get() : FITTED;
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
