/*
 * Draws a row of five stars that works as a radio group. It holds no state: a press reports the
 * star's number, and the colours follow the number that the parent passes back.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface StarRatingRowProps {
  numStarSelected: number;
  /**
   * Gets 1 to 5, and is also called when the star that is already chosen is pressed.
   */
  onPressStar: (stars: number) => void;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * With 3 selected, stars 1 to 3 are green and 4 and 5 black, but only star 3 counts as checked for
 * a screen reader. With 0 none is.
 */
export const StarRatingRow = ({ numStarSelected, onPressStar, size = AppSpaces.S40, style }: StarRatingRowProps) => (
  <View accessibilityRole="radiogroup" style={[styles.row, style]}>
    {[1, 2, 3, 4, 5].map(stars => (
      <TouchableDebounce
        key={stars}
        accessibilityLabel={`${stars} sao`}
        accessibilityRole="radio"
        aria-checked={stars === numStarSelected}
        style={styles.star}
        onPress={() => onPressStar(stars)}
      >
        <Icon icon="star" size={size} color={stars <= numStarSelected ? AppColors.primary_green : AppColors.black} />
      </TouchableDebounce>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { paddingHorizontal: AppSpaces.S8, paddingVertical: AppSpaces.S4 },
});
