import { StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

/** The green bubble over a marker. */
export const MarkerCallout = ({ text }: { text: string }) => (
  <View style={styles.box}>
    <View style={styles.bubble}>
      <Text allowFontScaling={false} style={styles.text}>
        {text}
      </Text>
    </View>
    <View style={styles.tip} />
  </View>
);

const TIP = AppSpaces.S6;

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingBottom: AppSpaces.S4 },
  bubble: {
    backgroundColor: AppColors.primary_green,
    borderRadius: AppSpaces.S12,
    maxWidth: AppSpaces.S240,
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S6,
  },
  text: { color: AppColors.white, fontFamily, fontSize: FSize.S12, fontWeight: '600', lineHeight: 18, textAlign: 'center' },
  // Two clear borders leave a triangle of the third.
  tip: {
    borderColor: AppColors.transparent,
    borderTopColor: AppColors.primary_green,
    borderWidth: TIP,
    borderBottomWidth: 0,
    height: 0,
    width: 0,
  },
});
