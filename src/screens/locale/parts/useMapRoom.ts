import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import type { Point, Region } from '@/platform/map/types';

interface Size {
  width: number;
  height: number;
}

/** Measures the box that a map is to fill. */
export function useMapRoom() {
  const [size, setSize] = useState<Size>();
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A browser takes the room away while another screen lies over this one.
    if (layout.width && layout.height) {
      setSize(layout);
    }
  };
  return { size, measure };
}

export const regionAround = ({ lat, lng }: Point, latSpan: number, { width, height }: Size): Region => ({
  lat,
  lng,
  latSpan,
  lngSpan: (latSpan * height) / width,
});
