/*
 * Covers its parent with a layer that lets touches through, so the item beneath stays pressable.
 */
import { StyleSheet, View } from 'react-native';

import { SoldLabel } from './SoldLabel';

export interface OverlayHeaderProps {
  item: { id: number | string };
  isSold?: boolean;
}

/** Overlays an item with the sold label. */
export function OverlayHeader({ item, isSold }: OverlayHeaderProps) {
  // The id as key makes React mount a fresh layer when the item changes.
  return (
    <View key={item.id} style={styles.layer}>
      {isSold && <SoldLabel />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
