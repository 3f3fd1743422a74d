/*
 * Draws an icon and a number side by side in a white pill, positioned absolutely so that it takes
 * no room in its parent's layout.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The number of bids, over the top-left corner of an auction's picture. */
export function BidCountBadge({ count }: { count?: number }) {
  // `??` replaces only null and undefined, so a missing count reads 0, just like an auction
  // without bids; the badge itself is never hidden.
  return (
    <View style={styles.badge}>
      <Icon icon="bidding_icon" size="small" color={AppColors.primary_green} />
      <Text style={styles.count}>{count ?? 0}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S12,
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S24,
    left: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S8,
    position: 'absolute',
    top: AppSpaces.S8,
  },
  count: { fontSize: FSize.S12, fontWeight: '600' },
});
