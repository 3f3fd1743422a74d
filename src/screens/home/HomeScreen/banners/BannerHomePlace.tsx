import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** A shimmering block where a banner will stand; `style` gives it the banner's height, with the space above. */
export const BannerHomePlace = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <PlaceHolderShine style={[styles.place, style]}>
    <View style={styles.banner} />
  </PlaceHolderShine>
);

const styles = StyleSheet.create({
  // A browser loses a pull that began on it once the banner replaces it.
  place: { pointerEvents: 'none', paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  banner: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S16, flex: 1 },
});
