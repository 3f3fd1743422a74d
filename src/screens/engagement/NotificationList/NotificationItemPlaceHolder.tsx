import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppSpaces } from '@/theme/sizes';

export function NotificationItemPlaceHolder({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <PlaceHolderShine style={[styles.rows, style]}>
      <PlaceHolderLineItem style={styles.date} />
      {Array.from({ length: 6 }, (_, index) => (
        <View key={index} style={styles.row}>
          <PlaceHolderMedia isRound size={40} />
          <View style={styles.lines}>
            <PlaceHolderLineItem style={styles.shortLine} />
            <PlaceHolderLineItem style={styles.line} />
          </View>
          <PlaceHolderMedia size={40} />
        </View>
      ))}
    </PlaceHolderShine>
  );
}

const styles = StyleSheet.create({
  rows: { gap: AppSpaces.S24, padding: AppSpaces.S16 },
  date: { height: 15, width: 125 },
  row: { flexDirection: 'row', gap: AppSpaces.S12 },
  lines: { flex: 1, justifyContent: 'space-between' },
  shortLine: { height: 15, width: 105 },
  line: { height: 15 },
});
