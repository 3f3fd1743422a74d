import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import type { Locale } from '@/models/Locale';
import type { Point, Region } from '@/platform/map/types';

interface Size {
  width: number;
  height: number;
}

/** Measures the map's container. */
export function useMapSize() {
  const [size, setSize] = useState<Size>();
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setSize(layout);
  return { size, measure };
}

/** The district's position, if the backend knows it; the native map crashes without coordinates. */
export const pointOf = (locale?: Locale): Point | undefined =>
  locale?.lat && locale.lng ? { lat: locale.lat, lng: locale.lng } : undefined;

export const regionAround = ({ lat, lng }: Point, latSpan: number, { width, height }: Size): Region => ({
  lat,
  lng,
  latSpan,
  lngSpan: (latSpan * height) / width,
});
