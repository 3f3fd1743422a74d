/*
 * Stands in for the settings while they load: grey bars and rows inside one shared shine, laid out
 * in two sections. A caller's `style` comes after the column's own and so can override it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppSpaces } from '@/theme/sizes';

export function NotifySettingPlaceHolder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <PlaceHolderShine style={[styles.column, style]}>
      <Section rows={2} />
      <Section rows={4} />
    </PlaceHolderShine>
  );
}

/**
 * Draws a heading bar and then `rows` pairs of label and switch, so 2 gives one bar and two rows.
 * It returns a fragment, which lets the column's `gap` space the bar and rows evenly. Keys by
 * index are enough, since the rows are identical and hold no state.
 */
const Section = ({ rows }: { rows: number }) => (
  <>
    <PlaceHolderLineItem style={styles.bar} />
    {Array.from({ length: rows }, (_, index) => (
      <View key={index} style={styles.row}>
        <PlaceHolderLineItem style={styles.label} />
        <PlaceHolderLineItem style={styles.switch} />
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({
  column: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  bar: { height: 43 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  label: { height: 15, width: 180 },
  switch: { height: AppSpaces.S32, width: 46 },
});
