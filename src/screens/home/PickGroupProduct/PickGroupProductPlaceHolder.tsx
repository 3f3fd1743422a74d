/*
 * Draws a shining grid of five rows by three blocks, shown in place of the items while they load.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppTheme } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/**
 * The numbers serve only as React keys; the array's length sets how many rows are drawn.
 */
const ROWS = [0, 1, 2, 3, 4];
const COLUMNS = [0, 1, 2];

export function PickGroupProductPlaceHolder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <PlaceHolderShine style={[styles.rows, style]}>
      {ROWS.map(row => (
        <View key={row} style={styles.row}>
          {COLUMNS.map(column => (
            <View key={column} style={styles.block} />
          ))}
        </View>
      ))}
    </PlaceHolderShine>
  );
}

/**
 * Blocks share the row's width equally through flex. Their height follows the window: at a width
 * of 360 it is 360 / 3 * 1.2 = 144.
 */
const styles = StyleSheet.create({
  rows: { gap: AppSpaces.S10 },
  row: { flexDirection: 'row', gap: AppSpaces.S10 },
  block: {
    backgroundColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S16,
    flex: 1,
    height: (Dimens.width / 3) * 1.2,
  },
});
