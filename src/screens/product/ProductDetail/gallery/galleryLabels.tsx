/*
 * Three overlays for a product's photo gallery: the position in the row of photos, a mark for a
 * sold item and a cover for the time before a photo can be seen. They hold no state, and whoever
 * renders them decides when each one appears. The first two are placed absolutely and add the top
 * safe-area inset to a fixed offset, so a notch or status bar doesn't hide them. They also ignore
 * touches, which pass to whatever lies beneath.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Spinner, Text, Thumbnail } from '@/components/DesignKit';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The number of the photo that shows, as "2/5". */
export function PhotoCounter({ current, total }: { current: number; total: number }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.counter, { top: top + AppSpaces.S8 }]}>
      <Text style={styles.count}>
        <Text style={[styles.count, styles.currentCount]}>{current}</Text>/{total}
      </Text>
    </View>
  );
}

/**
 * Starts S80 below the inset, which leaves room for the counter that starts S8 below it and is S40
 * high. Only the right corners are rounded, because the left side touches the screen's edge.
 */
export function SoldLabel() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.sold, { top: top + AppSpaces.S80 }]}>
      <Text style={styles.soldText}>Đã bán</Text>
    </View>
  );
}

/** Covers the gallery with the item's small picture, if there is one, until its first photo has loaded. */
export const LoadingCover = ({ imageUrl, ...size }: { imageUrl?: string; width: number; height: number }) => (
  <View accessible accessibilityLabel="Đang tải ảnh" accessibilityRole="progressbar" style={styles.overlay}>
    {!!imageUrl && <Thumbnail {...size} borderRadius={0} source={{ uri: imageUrl }} />}
    <View style={styles.spinnerDisc}>
      <Spinner color={AppColors.white} size="large" />
    </View>
  </View>
);

/**
 * The disc's radius is half its side, which makes it a circle. It is absolute so that it lies over
 * the thumbnail instead of being laid out below it, and the overlay's centring still applies to
 * it.
 */
const styles = StyleSheet.create({
  counter: {
    alignSelf: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S16,
    pointerEvents: 'none',
    position: 'absolute',
  },
  count: { fontSize: FSize.S12, fontWeight: '700' },
  currentCount: { color: AppColors.primary_green },
  sold: {
    backgroundColor: AppTheme.colors.secondary,
    borderBottomRightRadius: AppSpaces.S8,
    borderTopRightRadius: AppSpaces.S8,
    left: 0,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S6,
    pointerEvents: 'none',
    position: 'absolute',
  },
  soldText: { color: AppColors.white, fontSize: FSize.S18 },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: AppTheme.colors.tertiary_light,
    justifyContent: 'center',
  },
  spinnerDisc: {
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    borderRadius: AppSpaces.S40,
    height: AppSpaces.S80,
    justifyContent: 'center',
    position: 'absolute',
    width: AppSpaces.S80,
  },
});
