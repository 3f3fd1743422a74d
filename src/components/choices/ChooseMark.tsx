import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';

export const SIZE_CHOOSE = 20;
const SIZE_IMG_CHOOSE = 24;
const SIZE_CHOOSE_NO_IMAGE = 10;

interface ChooseMarkProps {
  isChoose?: boolean;
  /** A plain dot in place of the icon. */
  type?: 'NO_IMAGE';
  /** The styles of the chosen mark, the empty ring and the dot. */
  containChoose?: StyleProp<ViewStyle>;
  containNoChoose?: StyleProp<ViewStyle>;
  containNoImage?: StyleProp<ViewStyle>;
}

/** Selection indicator for a row or cell. The parent handles presses. */
export function ChooseMark({ isChoose, type, containChoose, containNoChoose, containNoImage }: ChooseMarkProps) {
  if (!isChoose) {
    return <View style={[styles.circle, styles.ring, containNoChoose]} />;
  }
  return (
    <View style={[styles.circle, containChoose]}>
      {type === 'NO_IMAGE' ? (
        <View style={[styles.dot, containNoImage]} />
      ) : (
        <Icon icon="radio_button_checked" size={SIZE_IMG_CHOOSE} color={AppColors.primary_green} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: SIZE_CHOOSE / 2,
    height: SIZE_CHOOSE,
    justifyContent: 'center',
    width: SIZE_CHOOSE,
  },
  ring: { borderColor: AppColors.tertiary_grey_2, borderWidth: 2 },
  dot: {
    backgroundColor: AppColors.primary_green,
    borderRadius: SIZE_CHOOSE_NO_IMAGE / 2,
    height: SIZE_CHOOSE_NO_IMAGE,
    width: SIZE_CHOOSE_NO_IMAGE,
  },
});
