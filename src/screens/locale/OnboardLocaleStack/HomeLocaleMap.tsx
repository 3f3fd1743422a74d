import { StyleSheet } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import type { Locale } from '@/models/Locale';
import { PlaceMap } from '@/platform/map/PlaceMap';

import { pointOf, regionAround } from '../parts/useMapSize';

interface HomeLocaleMapProps {
  /** The chosen district, marked with the radius in km around it. */
  locale?: Locale;
  radius: number;
  size: Parameters<typeof regionAround>[2];
  /** How much of the map other views cover, in points. */
  coveredTop: number;
  coveredBottom: number;
  onReady: () => void;
}

const DEFAULT_CENTER = { lat: 10.8540285, lng: 106.6916721 };
const SPAN_PER_KM = 0.012;

export function HomeLocaleMap({ locale, radius, size, coveredTop, coveredBottom, onReady }: HomeLocaleMapProps) {
  const point = pointOf(locale);
  const marker = point && {
    ...point,
    icon: IconsAsset.phone_marker(),
    callout: `Vị trí mặc định của ${locale?.shortName}`,
  };
  return (
    <PlaceMap
      circle={point && { ...point, radius: radius * 1000 }}
      covered={{ top: coveredTop, bottom: coveredBottom }}
      marker={marker}
      onReady={onReady}
      region={regionAround(point ?? DEFAULT_CENTER, SPAN_PER_KM * radius, size)}
      style={StyleSheet.absoluteFill}
    />
  );
}
