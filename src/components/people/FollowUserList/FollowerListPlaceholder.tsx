import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppSpaces } from '@/theme/sizes';

const ROW_COUNT = 5;

/** Stands in for a `FollowUserList` while its first page loads. */
export const FollowerListPlaceholder = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <PlaceHolderShine style={[styles.list, style]}>
    {Array.from({ length: ROW_COUNT }, (_, index) => (
      <View key={index} style={styles.row}>
        <PlaceHolderMedia isRound size={AppSpaces.S56} />
        <View style={styles.texts}>
          <PlaceHolderLineItem />
          <PlaceHolderLineItem style={styles.shortLine} />
        </View>
        <PlaceHolderLineItem style={styles.button} />
        <PlaceHolderMedia size={AppSpaces.S32} />
      </View>
    ))}
  </PlaceHolderShine>
);

const styles = StyleSheet.create({
  list: { gap: AppSpaces.S12, marginHorizontal: AppSpaces.S16, marginVertical: AppSpaces.S22 },
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S10 },
  texts: { flex: 1, gap: AppSpaces.S8 },
  shortLine: { width: AppSpaces.S100 },
  button: { borderRadius: AppSpaces.S16, height: AppSpaces.S32, width: AppSpaces.S72 },
});
