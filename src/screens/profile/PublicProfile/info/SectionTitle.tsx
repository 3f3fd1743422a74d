/*
 * Draws a section's heading, marked as a header for screen readers, with the margins that set it
 * apart from the sections above and below.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginBottom: AppSpaces.S8, marginTop: AppSpaces.S16 },
});
