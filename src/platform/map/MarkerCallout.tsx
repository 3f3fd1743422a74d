import { StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

/** The bubble above a marker: green, or white when it has a description. */
export function MarkerCallout({ text, description }: { text: string; description?: string }) {
  const background = description ? AppColors.white : AppColors.primary_green;
  return (
    <View style={styles.box}>
      <View style={[styles.bubble, { backgroundColor: background }, !!description && styles.card]}>
        <Text style={[styles.text, !!description && styles.title]}>{text}</Text>
        {!!description && <Text style={[styles.text, styles.description]}>{description}</Text>}
      </View>
      <View style={[styles.tip, { borderTopColor: background }]} />
    </View>
  );
}

const TIP_SIZE_PX = AppSpaces.S6;

const styles = StyleSheet.create({
  // Native callouts need an explicit width.
  box: { alignItems: 'center', paddingBottom: AppSpaces.S4, width: AppSpaces.S240 },
  bubble: { borderRadius: AppSpaces.S12, paddingHorizontal: AppSpaces.S12, paddingVertical: AppSpaces.S6 },
  card: { boxShadow: '0 2px 12px rgba(0, 0, 0, 0.16)', paddingVertical: AppSpaces.S8 },
  text: {
    color: AppColors.white,
    fontFamily,
    fontSize: FSize.S12,
    fontWeight: '600',
    lineHeight: 18,
    textAlign: 'center',
  },
  title: { color: AppColors.black },
  description: { color: AppColors.tertiary_grey, fontWeight: '500' },
  // Transparent side borders turn the top border into a triangle.
  tip: { borderColor: AppColors.transparent, borderWidth: TIP_SIZE_PX, borderBottomWidth: 0, height: 0, width: 0 },
});
