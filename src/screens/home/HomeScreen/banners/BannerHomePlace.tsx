import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** Banner skeleton. `style` sets its height, including the top padding. */
export const BannerHomePlace = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <PlaceHolderShine style={[styles.skeleton, style]}>
    <View style={styles.banner} />
  </PlaceHolderShine>
);

const styles = StyleSheet.create({
  // A browser drops a pull-to-refresh that started on this view when the banner replaces it.
  skeleton: { pointerEvents: 'none', paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  banner: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16, flex: 1 },
});
