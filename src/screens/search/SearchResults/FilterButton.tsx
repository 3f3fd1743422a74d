/*
 * Draws the filter button of the search header, which turns green and gains a dot while a filter
 * is applied. It holds no state: the caller decides both the look and the action.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Icon } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export function FilterButton({ isActive, onPress }: { isActive: boolean; onPress: () => void }) {
  // Shared by icon and title, so they change together. The accessibility label says the same in
  // words, as colour and dot can't be heard.
  const color = isActive ? AppColors.primary_green : AppColors.black;
  return (
    <View style={styles.container}>
      <Button
        title="Lọc"
        accessibilityLabel={isActive ? 'Lọc, đang áp dụng' : 'Lọc'}
        iconName={<Icon icon="filter_alt" color={color} />}
        iconIsRight
        buttonColor={isActive ? AppColors.secondary_green : AppColors.tertiary_grey_3}
        buttonStyle={styles.button}
        titleStyle={[styles.title, { color }]}
        onPress={onPress}
      />
      {isActive && <View style={styles.dot} />}
    </View>
  );
}

/**
 * Half of it as the radius makes the dot a circle. The dot lies over the button's corner and lets
 * touches through.
 */
const DOT_PX = 10;

const styles = StyleSheet.create({
  container: { marginLeft: AppSpaces.S8, marginRight: AppSpaces.S16 },
  button: { paddingRight: AppSpaces.S12 },
  title: { marginLeft: 0, marginRight: AppSpaces.S4 },
  dot: {
    backgroundColor: AppColors.primary_pink,
    borderRadius: DOT_PX / 2,
    height: DOT_PX,
    pointerEvents: 'none',
    position: 'absolute',
    right: AppSpaces.S2,
    top: AppSpaces.S2,
    width: DOT_PX,
  },
});
