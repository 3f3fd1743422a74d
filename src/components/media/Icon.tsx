import { memo } from 'react';
import type { ColorValue, ImageProps, ImageSourcePropType } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { Glyph } from '@/platform/images/images';
import { AppColors } from '@/theme/colors';

export type IconName = keyof typeof IconsAsset;

export interface IconProps extends Omit<ImageProps, 'source' | 'src'> {
  /** The name of an app icon, or any image source. */
  icon?: IconName | ImageSourcePropType | null;
  size?: keyof typeof sizes | number;
  /** null disables tinting. */
  color?: ColorValue | null;
}

const sizes = { small: 16, normal: 24, large: 32 };

/** A square, tinted image. */
export const Icon = memo(function Icon({ icon, size = 'normal', color, style, ...others }: IconProps) {
  const side = typeof size === 'number' ? size : sizes[size];
  const tintColor = color === null ? undefined : color || AppColors.black;
  return (
    <Glyph
      resizeMode="contain"
      {...others}
      source={typeof icon === 'string' ? IconsAsset[icon]?.() : (icon ?? undefined)}
      style={[{ width: side, height: side, tintColor }, style]}
    />
  );
});
