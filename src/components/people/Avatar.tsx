import type { ImageProps, ImageStyle } from 'expo-image';
import { memo } from 'react';
import type { StyleProp } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { usePicture } from '@/components/media/usePicture';
import { Picture } from '@/platform/pictures/pictures';

export interface AvatarProps {
  source?: { uri?: string } | number | null;
  size?: keyof typeof sizes | number;
  rounded?: boolean;
  resizeMode?: ImageProps['contentFit'];
  style?: StyleProp<ImageStyle>;
}

const sizes = { small: 24, normal: 40, large: 56 };

/** A person's picture, or a placeholder. */
export const Avatar = memo(function Avatar({
  source,
  size = 'normal',
  rounded = true,
  resizeMode = 'cover',
  style,
}: AvatarProps) {
  const { picture, onError } = usePicture(source);
  const side = typeof size === 'number' ? size : sizes[size];
  return (
    <Picture
      // A new one for each person: the old face would stay beside the new name until the new picture is there.
      key={typeof source === 'object' ? source?.uri : source}
      // Beside a name it says nothing more; without a text a browser's reader would spell out the file's name.
      accessibilityLabel=""
      source={picture ?? IconsAsset.accountPlaceholder}
      placeholder={picture && IconsAsset.accountPlaceholder}
      placeholderContentFit="cover"
      contentFit={resizeMode}
      onError={onError}
      style={[{ width: side, height: side, borderRadius: rounded ? side / 2 : 0 }, style]}
    />
  );
});
