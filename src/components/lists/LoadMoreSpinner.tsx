/*
 * Draws a small white spinner on a round, dark backdrop, with a label for screen readers that
 * tests also use to find it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** The footer of a list while its next page loads. */
export function LoadMoreSpinner() {
  return (
    <View style={styles.band}>
      <View style={styles.disc}>
        <ActivityIndicator accessible accessibilityLabel="Đang tải" color={AppColors.white} size="small" />
      </View>
    </View>
  );
}

/**
 * The band's fixed height does not depend on the spinner. The disc is round only while its radius
 * is half its side.
 */
const styles = StyleSheet.create({
  band: { alignItems: 'center', height: 76, justifyContent: 'center' },
  disc: {
    alignItems: 'center',
    backgroundColor: AppColors.black_04,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
});
