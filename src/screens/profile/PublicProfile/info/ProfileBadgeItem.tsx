/*
 * Draws one earned badge as a picture, its name and a small chip with its count.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar, Text } from '@/components/DesignKit';
import type { EarnedBadge } from '@/models/PublicProfile';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The chip is drawn even when the count is missing, and then shows 0.
 */
export const ProfileBadgeItem = ({ badge: { imgSelected, name, count } }: { badge: EarnedBadge }) => (
  <View style={styles.badge}>
    <Avatar resizeMode="contain" size={AppSpaces.S48} source={{ uri: imgSelected }} />
    <Text style={styles.name}>{name}</Text>
    <View style={styles.chip}>
      <Text numberOfLines={1} style={styles.count}>
        {count || 0}
      </Text>
    </View>
  </View>
);

/**
 * The name may wrap within its maximum width, whereas the count is kept to one line.
 */
const styles = StyleSheet.create({
  badge: { alignItems: 'center', gap: AppSpaces.S4 },
  name: { fontSize: FSize.S10, fontWeight: '600', maxWidth: AppSpaces.S80, textAlign: 'center' },
  chip: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S8, paddingHorizontal: AppSpaces.S8 },
  count: { fontSize: FSize.S10 },
});
