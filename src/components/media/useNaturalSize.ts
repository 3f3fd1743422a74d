import { useEffect, useState } from 'react';
import { Image } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/** The sizes measured so far, so that a picture has its size at once when it is shown again. */
const knownSizes = new Map<string, Size>();

/** A remote picture's own size: undefined until it is known, null without a picture that can be loaded. */
export function useNaturalSize(uri?: string): Size | null | undefined {
  const [measured, setMeasured] = useState<string>();

  useEffect(() => {
    if (!uri || knownSizes.has(uri)) {
      return;
    }
    let isMounted = true;
    const finish = () => isMounted && setMeasured(uri);
    // The browser's version returns no promise.
    Image.getSize(
      uri,
      (width, height) => {
        knownSizes.set(uri, { width, height });
        finish();
      },
      finish,
    );
    return () => void (isMounted = false);
  }, [uri]);

  return uri ? (knownSizes.get(uri) ?? (measured === uri ? null : undefined)) : null;
}

/** Scales a picture down to a box: to its width if it is too wide, otherwise to its height if it is too high. */
export function fitImageToBox({ width, height }: Size, box: Size): Size {
  if (width > box.width) {
    return { width: box.width, height: (box.width * height) / width };
  }
  if (height > box.height) {
    return { width: (box.height * width) / height, height: box.height };
  }
  return { width, height };
}
