/*
 * Frames any content with a rule above it and an optional title line, giving the blocks of a
 * details page the same spacing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export interface DetailSectionProps {
  /**
   * Without a title the whole header line is left out, and `action` with it.
   */
  title?: string;
  /** Shown at the end of the title's line. */
  action?: ReactNode;
  children: ReactNode;
}

/** A block of an item's details, under a thin rule. */
export function DetailSection({ title, action, children }: DetailSectionProps) {
  // `!!title` turns an empty string into false, since a bare string inside a `View` is an error in
  // React Native. The gap then applies only between children that exist.
  return (
    <View style={styles.section}>
      {!!title && (
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {action}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    gap: AppSpaces.S8,
    marginTop: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S16,
  },
  header: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  title: { fontWeight: '700' },
});
