import type { ImageSourcePropType } from 'react-native';

import { IconsAsset } from './IconsAsset';

const isIconName = (name: string): name is keyof typeof IconsAsset => Object.hasOwn(IconsAsset, name);

/**
 * The picture that the server names by its address or by the name of one of the app's icons. Anything else comes back
 * as it is: a packaged picture shows, a text that names nothing doesn't.
 */
export function getImageFromAny(value: unknown) {
  if (typeof value === 'string') {
    if (value.startsWith('http')) {
      return { uri: value };
    }
    if (isIconName(value)) {
      return IconsAsset[value];
    }
  }
  return value as ImageSourcePropType;
}
