import type { ImageProps, ImageStyle } from 'expo-image';
import { memo } from 'react';
import type { StyleProp } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { useImageFallback } from '@/components/media/useImageFallback';
import { Picture } from '@/platform/images/images';

export interface AvatarProps {
  source?: { uri?: string } | number | null;
  size?: keyof typeof sizes | number;
  rounded?: boolean;
  resizeMode?: ImageProps['contentFit'];
  style?: StyleProp<ImageStyle>;
}

const sizes = { small: 24, normal: 40, large: 56 };

/** A user's avatar, or a placeholder. */
export const Avatar = memo(function Avatar({
  source,
  size = 'normal',
  rounded = true,
  resizeMode = 'cover',
  style,
}: AvatarProps) {
  const { picture, onError } = useImageFallback(source);
  const side = typeof size === 'number' ? size : sizes[size];
  return (
    <Picture
      // Remounts per source; otherwise the previous avatar shows beside the new name until the new image loads.
      key={typeof source === 'object' ? source?.uri : source}
      // Decorative; without an empty label, web screen readers read out the file name.
      accessibilityLabel=""
      source={picture ?? IconsAsset.accountPlaceholder()}
      placeholder={picture && IconsAsset.accountPlaceholder()}
      placeholderContentFit="cover"
      contentFit={resizeMode}
      onError={onError}
      style={[{ width: side, height: side, borderRadius: rounded ? side / 2 : 0 }, style]}
    />
  );
});
