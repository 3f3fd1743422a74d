/*
 * Shows a section's title in bold and marks it as a header for screen readers.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { FSize } from '@/theme/sizes';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({ title: { fontSize: FSize.S16, fontWeight: '700' } });
