import type { ImageProps } from 'expo-image';
import { memo } from 'react';
import { type DimensionValue, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Picture } from '@/platform/pictures/pictures';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Icon } from './Icon';
import { usePicture } from './usePicture';

export interface ThumbnailProps {
  source?: ImageProps['source'];
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  resizeMode?: ImageProps['contentFit'];
  /** How long the picture fades in, in ms. */
  transition?: number;
  style?: StyleProp<ImageStyle>;
}

/** A picture of a thing, or the logo in grey where there is none to show. */
export const Thumbnail = memo(function Thumbnail({
  source,
  width = AppSpaces.S48,
  height = AppSpaces.S48,
  borderRadius = AppSpaces.S8,
  resizeMode = 'cover',
  transition,
  style,
}: ThumbnailProps) {
  const { picture, onError } = usePicture(source);
  const box = [{ width, height, borderRadius }, style];
  if (picture) {
    return (
      <Picture
        accessibilityLabel=""
        source={picture}
        contentFit={resizeMode}
        transition={transition}
        onError={onError}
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
  // Phones don't centre a picture whose height a share of its box cuts down.
  logo: { height: '60%', maxHeight: AppSpaces.S40, maxWidth: '60%' },
});
