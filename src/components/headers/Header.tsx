import { memo, type ReactNode } from 'react';
import { type FlexStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** A slot's share of the free width; a "free" slot is as wide as its content. */
export type SlotShare = number | 'free';

export interface HeaderProps {
  leftComponent?: ReactNode;
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
  leftComponentFlex?: SlotShare;
  centerComponentFlex?: SlotShare;
  rightComponentFlex?: SlotShare;
  /** Gives both sides the same share, so that the title stands in the middle. */
  isEven?: boolean | null | 0;
  /** These replace the slot's own alignment and share. */
  leftCustomViewStyle?: StyleProp<ViewStyle>;
  centerCustomViewStyle?: StyleProp<ViewStyle>;
  rightCustomViewStyle?: StyleProp<ViewStyle>;
  topComponent?: ReactNode;
  bottomComponent?: ReactNode;
  /** The whole bar's, with what stands above and below the slots. */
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
  // "free" is no number and compares as smaller: then the right side decides.
  const evenShare = Number(leftComponentFlex) >= Number(rightComponentFlex) ? leftComponentFlex : rightComponentFlex;
  const hasSide = Boolean(leftComponent || rightComponent);
  const left = sideShare(isEven ? evenShare : leftComponentFlex, isEven ? hasSide : Boolean(leftComponent));
  const right = sideShare(isEven ? evenShare : rightComponentFlex, isEven ? hasSide : Boolean(rightComponent));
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

/** A long title must not lie over the button beside it, so a side in use keeps the width of one. */
const sideShare = (share: SlotShare, isUsed: boolean): ViewStyle =>
  share === 'free' ? {} : { flexGrow: share, flexBasis: 0, minWidth: isUsed ? AppSpaces.S56 : 0 };

const styles = StyleSheet.create({
  bar: { backgroundColor: AppColors.white },
  line: { borderBottomWidth: 1, borderBottomColor: AppColors.tertiary_grey_3 },
  slots: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  center: { flexShrink: 1, alignItems: 'center' },
  right: { alignItems: 'flex-end' },
});
