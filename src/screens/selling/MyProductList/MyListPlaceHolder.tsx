/*
 * Draws five identical skeleton rows inside a single shine wrapper, each with a media block on the
 * left and three lines of decreasing width beside it. It takes no props and holds no state.
 */
import { StyleSheet, View } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppSpaces } from '@/theme/sizes';

/**
 * Each width doubles as the React key of its line, so the entries must stay distinct.
 */
const LINE_WIDTHS = ['90%', '60%', '35%'] as const;

export function MyListPlaceHolder() {
  return (
    <PlaceHolderShine>
      {Array.from({ length: 5 }, (_, index) => (
        <View key={index} style={styles.row}>
          <PlaceHolderMedia size={AppSpaces.S70} />
          <View style={styles.lines}>
            {LINE_WIDTHS.map(width => (
              <PlaceHolderLineItem key={width} style={{ width }} />
            ))}
          </View>
        </View>
      ))}
    </PlaceHolderShine>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S12, padding: AppSpaces.S16 },
  lines: { flex: 1, justifyContent: 'space-between' },
});
