import type { ImageSourcePropType } from 'react-native';

import { IconsAsset } from './IconsAsset';

const isIconName = (name: string): name is keyof typeof IconsAsset => Object.hasOwn(IconsAsset, name);

/**
 * Resolves a URL or an icon name from the server to an image source. Any other value is returned unchanged: a bundled
 * image still renders, an unknown string doesn't.
 */
export function getImageFromAny(value: unknown) {
  if (typeof value === 'string') {
    if (value.startsWith('http')) {
      return { uri: value };
    }
    if (isIconName(value)) {
      return IconsAsset[value]();
    }
  }
  return value as ImageSourcePropType;
}
