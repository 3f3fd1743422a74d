import type { ImageProps } from 'expo-image';
import { memo } from 'react';
import { type DimensionValue, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Picture } from '@/platform/images/images';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Icon } from './Icon';
import { useImageFallback } from './useImageFallback';

export interface ThumbnailProps {
  source?: ImageProps['source'];
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  resizeMode?: ImageProps['contentFit'];
  /** Fade-in duration in ms. */
  transition?: number;
  /** Called when the image has loaded or failed to. */
  onLoadEnd?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** An image that falls back to the grey logo. */
export const Thumbnail = memo(function Thumbnail({
  source,
  width = AppSpaces.S48,
  height = AppSpaces.S48,
  borderRadius = AppSpaces.S8,
  resizeMode = 'cover',
  transition,
  onLoadEnd,
  style,
}: ThumbnailProps) {
  const { picture, onError } = useImageFallback(source);
  const box = [{ width, height, borderRadius }, style];
  if (picture) {
    return (
      <Picture
        accessibilityLabel=""
        source={picture}
        contentFit={resizeMode}
        transition={transition}
        onError={onError}
        onLoadEnd={onLoadEnd}
        style={box}
      />
    );
  }
  return (
    <View style={[styles.empty, box]}>
      <Icon icon={ImagesPNG.logo} size={AppSpaces.S40} color={AppColors.tertiary_grey_2} style={styles.logo} />
    </View>
  );
});

const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  // Native layout doesn't centre an image clamped by a percentage `maxHeight`, so the percentage is on `height`.
  logo: { height: '60%', maxHeight: AppSpaces.S40, maxWidth: '60%' },
});
