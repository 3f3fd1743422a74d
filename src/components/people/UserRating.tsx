import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface UserRatingProps {
  rating?: number;
  numbersOfRate?: number;
  style?: StyleProp<ViewStyle>;
  /** The style of the count, or of the dashes shown when there is no rating. */
  numOfRateStyle?: StyleProp<TextStyle>;
}

export const UserRating = memo(function UserRating({
  rating = 0,
  numbersOfRate,
  style,
  numOfRateStyle,
}: UserRatingProps) {
  return (
    <View style={[styles.row, style]}>
      <Icon icon="star" size="small" color={numbersOfRate ? AppColors.primary_yellow : AppColors.tertiary_grey_2} />
      {numbersOfRate ? (
        <Text numberOfLines={1} style={styles.rating}>
          {Math.floor(rating * 10) / 10} <Text style={[styles.rating, numOfRateStyle]}>({numbersOfRate})</Text>
        </Text>
      ) : (
        <Text style={[styles.none, numOfRateStyle]}>--</Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  rating: { color: AppColors.primary_green, fontSize: FSize.S12 },
  none: { fontSize: FSize.S12 },
});
