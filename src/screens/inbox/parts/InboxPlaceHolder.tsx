/*
 * Draws five fixed rows of placeholder shapes in the layout of a conversation row, for use while
 * the first page loads.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppSpaces } from '@/theme/sizes';

/**
 * The caller's style comes last, so it overrides the default spacing. The index is a fine key
 * here, since the rows never change or reorder.
 */
export function InboxPlaceHolder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <PlaceHolderShine style={[styles.rows, style]}>
      {Array.from({ length: 5 }, (_, index) => (
        <View key={index} style={styles.row}>
          <PlaceHolderMedia isRound size={56} />
          <View style={styles.lines}>
            <PlaceHolderLineItem style={styles.title} />
            <PlaceHolderLineItem style={styles.message} />
            <PlaceHolderLineItem style={styles.time} />
          </View>
          <PlaceHolderMedia size={56} />
        </View>
      ))}
    </PlaceHolderShine>
  );
}

/**
 * The lines take the width left between the two 56-wide pictures, the same size as the thumbnail
 * in a real row.
 */
const styles = StyleSheet.create({
  rows: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  row: { flexDirection: 'row', gap: AppSpaces.S12 },
  lines: { flex: 1, justifyContent: 'space-between' },
  title: { height: 15, width: '100%' },
  message: { height: 15, width: 105 },
  time: { width: 80 },
});
