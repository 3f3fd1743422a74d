/*
 * Draws a small outlined count over its parent's top right corner, and renders nothing for a
 * missing, zero, negative or NaN number. Its absolute position keeps it from taking up room in the
 * parent's layout, and it ignores touches, so that a press on it still reaches the button below.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The count over the button that it stands in; nothing without one. */
export const SavedThreadsBadge = ({ numberDot }: { numberDot?: number }) =>
  numberDot && numberDot > 0 ? (
    <View style={styles.badge}>
      <Text style={styles.count}>{numberDot}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderColor: AppColors.black,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    height: AppSpaces.S16,
    justifyContent: 'center',
    // Grows with the number.
    minWidth: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S2,
    pointerEvents: 'none',
    position: 'absolute',
    right: -AppSpaces.S4,
    top: AppSpaces.S4,
  },
  count: { color: AppColors.black, fontSize: FSize.S10, fontWeight: '600', lineHeight: 13 },
});
