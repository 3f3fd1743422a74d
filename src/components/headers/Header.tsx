import { memo, type ReactNode } from 'react';
import { type FlexStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** A slot's flex value; a "free" slot is as wide as its content. */
type SlotFlex = number | 'free';

export interface HeaderProps {
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  leftComponentFlex?: SlotFlex;
  centerComponentFlex?: SlotFlex;
  rightComponentFlex?: SlotFlex;
  /** Gives both sides the same flex, so that the title is centred. */
  isEven?: boolean | null | 0;
  /** These replace the slot's default alignment and flex. */
  leftCustomViewStyle?: StyleProp<ViewStyle>;
  centerCustomViewStyle?: StyleProp<ViewStyle>;
  rightCustomViewStyle?: StyleProp<ViewStyle>;
  topComponent?: ReactNode;
  bottomComponent?: ReactNode;
  /** Total height, including `topComponent` and `bottomComponent`. */
  headerHeight?: number;
  justifyMainLayout?: FlexStyle['justifyContent'];
  hideBottomSeparator?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The bar at the top of a screen. */
export const Header = memo(function Header({
  leftComponent,
  centerComponent,
  rightComponent,
  leftComponentFlex = 1,
  centerComponentFlex = 3,
  rightComponentFlex = 1,
  isEven = true,
  leftCustomViewStyle,
  centerCustomViewStyle,
  rightCustomViewStyle,
  topComponent,
  bottomComponent,
  headerHeight = AppSpaces.S56,
  justifyMainLayout = 'space-between',
  hideBottomSeparator,
  style,
}: HeaderProps) {
  // "free" becomes NaN, so the right side's value wins when either side is "free".
  const evenFlex = Number(leftComponentFlex) >= Number(rightComponentFlex) ? leftComponentFlex : rightComponentFlex;
  const hasSide = Boolean(leftComponent || rightComponent);
  const left = sideStyle(isEven ? evenFlex : leftComponentFlex, isEven ? hasSide : Boolean(leftComponent));
  const right = sideStyle(isEven ? evenFlex : rightComponentFlex, isEven ? hasSide : Boolean(rightComponent));
  const center: ViewStyle = { flexGrow: centerComponentFlex === 'free' ? 0 : centerComponentFlex };

  return (
    <View
      style={[
        styles.bar,
        hideBottomSeparator !== true && styles.line,
        { height: headerHeight },
        style,
        { flexDirection: topComponent || bottomComponent ? 'column' : 'row' },
      ]}
    >
      {topComponent}
      <View style={[styles.slots, { justifyContent: justifyMainLayout }]}>
        <View style={leftCustomViewStyle ?? [styles.left, left]}>{leftComponent}</View>
        <View style={centerCustomViewStyle ?? [styles.center, center]}>{centerComponent}</View>
        <View style={rightCustomViewStyle ?? [styles.right, right]}>{rightComponent}</View>
      </View>
      {bottomComponent}
    </View>
  );
});

/** A non-empty side is at least one button wide, so that a long title can't overlap it. */
const sideStyle = (flexValue: SlotFlex, isUsed: boolean): ViewStyle =>
  flexValue === 'free' ? {} : { flexGrow: flexValue, flexBasis: 0, minWidth: isUsed ? AppSpaces.S56 : 0 };

const styles = StyleSheet.create({
  bar: { backgroundColor: AppColors.white },
  line: { borderBottomWidth: 1, borderBottomColor: AppColors.tertiary_grey_3 },
  slots: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  center: { flexShrink: 1, alignItems: 'center' },
  right: { alignItems: 'flex-end' },
});
