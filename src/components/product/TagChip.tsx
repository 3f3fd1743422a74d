/*
 * Draws a title in a rounded outline, cut to one line, and colours the outline and the text
 * together when highlighted.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** An item's category, condition or the like, for a wrapping row. Without a title it shows nothing. */
export function TagChip({ title, highlight }: { title?: string; highlight?: boolean }) {
  // An empty string counts as no title too, so no empty outline takes up room.
  return title ? (
    <View style={[styles.chip, highlight && styles.highlightedChip]}>
      <Text numberOfLines={1} style={[styles.title, highlight && styles.highlightedTitle]}>
        {title}
      </Text>
    </View>
  ) : null;
}

/**
 * The chip brings its own top and right margins, which keep wrapped rows apart. `flexShrink` lets
 * a long title narrow to the row instead of running out of it.
 */
const styles = StyleSheet.create({
  chip: {
    borderColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexShrink: 1,
    marginRight: AppSpaces.S8,
    marginTop: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S8,
    paddingVertical: AppSpaces.S4,
  },
  title: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, fontWeight: '600' },
  highlightedChip: { borderColor: AppColors.primary_green },
  highlightedTitle: { color: AppColors.primary_green },
});
