import { StyleSheet, View } from 'react-native';

import { AppColors } from '@/theme/colors';

/** Marks a step that waits. As wide as the other markers, so that the texts beside them line up. */
export const OrderStepDot = () => (
  <View style={styles.marker}>
    <View style={styles.dot} />
  </View>
);

/** Marks the step in progress. */
export const OrderStepActiveDot = () => (
  <View style={[styles.marker, styles.halo]}>
    <View style={[styles.dot, styles.activeDot]} />
  </View>
);

const styles = StyleSheet.create({
  marker: { alignItems: 'center', height: 24, justifyContent: 'center', width: 24 },
  halo: { backgroundColor: AppColors.secondary_green, borderRadius: 12 },
  dot: { backgroundColor: AppColors.tertiary_grey, borderRadius: 4, height: 8, width: 8 },
  activeDot: { backgroundColor: AppColors.primary_green },
});
