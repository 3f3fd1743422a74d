import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconsAsset } from '@/assets/IconsAsset';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import type { Locale } from '@/models/Locale';
import { PlaceMap } from '@/platform/map/PlaceMap';
import { AppSpaces } from '@/theme/sizes';

import { pointOf, regionAround, useMapSize } from '../parts/useMapSize';

interface LocaleMapProps {
  selection?: Locale;
  /** In km. */
  radius: number;
}

const SPAN_PER_KM = 0.016;
const PANEL_OVERLAP_PX = AppSpaces.S16;

/** Fills its parent, and extends under the rounded corners of the panel below. */
export function LocaleMap({ selection, radius }: LocaleMapProps) {
  const { top } = useSafeAreaInsets();
  const { size, measure } = useMapSize();
  const current = useCurrentLocale();
  const point = pointOf(selection);
  const center = point ?? pointOf(current);

  return (
    <View onLayout={measure} style={StyleSheet.absoluteFill}>
      {size && center && (
        <PlaceMap
          circle={point && { ...point, radius: radius * 1000 }}
          covered={{ top, bottom: PANEL_OVERLAP_PX }}
          marker={
            point && {
              ...point,
              icon: IconsAsset.user_marker(),
              callout: 'Vị trí khi tải dữ liệu',
              description: 'Được xác định là vị trí trung tâm của nơi bạn đang sinh sống',
            }
          }
          region={regionAround(center, SPAN_PER_KM * radius, size)}
          style={{ height: size.height + PANEL_OVERLAP_PX }}
        />
      )}
    </View>
  );
}
