/*
 * Shows a place icon, the area's name and, if it is known and not zero, the formatted distance,
 * all on one line.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { distanceFormat } from '@/utils/formatting';

interface PositionTagProps {
  areaText?: string;
  /** In km. */
  distance?: number | null;
}

/** Where an anonymous thread was written. */
export const PositionTag = memo(function PositionTag({ areaText, distance }: PositionTagProps) {
  // The distance needs an explicit test: with a plain "distance &&" a 0 would itself be rendered
  // as a bare number outside a Text, which React Native rejects. So 0.4 is shown, while 0, null
  // and undefined are not.
  return (
    <View style={styles.row}>
      <Icon color={AppColors.primary_green} icon="place" />
      <Text numberOfLines={1} style={[styles.text, styles.area]}>
        {areaText}
      </Text>
      <View style={styles.dot} />
      {typeof distance === 'number' && distance !== 0 && (
        <Text numberOfLines={1} style={[styles.text, styles.distance]}>
          {distanceFormat(distance)}
        </Text>
      )}
    </View>
  );
});

/**
 * Only the area gives way when space is short: it is cut off while the distance keeps its full
 * width.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: AppSpaces.S4 },
  text: { color: AppColors.primary_green, fontWeight: '700' },
  area: { flexShrink: 1 },
  distance: { flexShrink: 0 },
  dot: {
    backgroundColor: AppColors.primary_green,
    borderRadius: AppSpaces.S2,
    height: AppSpaces.S4,
    marginHorizontal: AppSpaces.S4,
    width: AppSpaces.S4,
  },
});
