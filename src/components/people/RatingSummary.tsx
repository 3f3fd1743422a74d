import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface RatingSummaryProps {
  rating?: number | string;
  numberOfRating?: number | string;
}

/** A user's average rating and rating count. */
export const RatingSummary = memo(function RatingSummary({ rating, numberOfRating }: RatingSummaryProps) {
  const isRated = String(numberOfRating) !== '0';
  return (
    <View style={styles.row}>
      <Icon icon="star" size="small" color={isRated ? AppColors.primary_yellow : AppColors.tertiary_grey_2} />
      {isRated ? (
        <Text style={styles.text}>
          {rating != null && <Text style={[styles.text, styles.rating]}>{Number(rating).toFixed(1)} </Text>}
          {`(${numberOfRating ?? ''})`}
        </Text>
      ) : (
        <Text style={[styles.text, styles.none]}>Chưa có đánh giá</Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  text: { fontSize: FSize.S12 },
  rating: { color: AppColors.primary_green },
  none: { color: AppColors.tertiary_grey },
});
