import type { StyleProp, ViewStyle } from 'react-native';

import { fitImageToBox, type Size, useNaturalSize } from '@/components/media/useNaturalSize';
import { Picture } from '@/platform/images/images';

interface FittedPictureProps {
  uri?: string;
  box: Size;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The size that a picture takes inside a box: undefined until it is known, null without a picture. */
export function useFittedSize(uri: string | undefined, box: Size): Size | null | undefined {
  const size = useNaturalSize(uri);
  return size && fitImageToBox(size, box);
}

/** A decorative picture, drawn once, at the size that fits the box. */
export function FittedPicture({ uri, box, onLoadEnd, style }: FittedPictureProps) {
  const size = useFittedSize(uri, box);
  return (
    size && (
      <Picture
        accessibilityLabel=""
        contentFit="contain"
        source={{ uri }}
        onLoadEnd={onLoadEnd}
        style={[size, style as object]}
      />
    )
  );
}
