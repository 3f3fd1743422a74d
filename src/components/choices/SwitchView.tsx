/*
 * Draws a two-option switch whose state lives entirely in the parent. The isTurnOn prop decides
 * both the pill's colour and which half is chosen: left while off, right while on. A press
 * anywhere on the pill hands the current value to onPress, and nothing moves until the parent
 * passes a new isTurnOn.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';

export interface SwitchViewProps {
  isTurnOn?: boolean;
  /** Receives the current value; the parent toggles it. */
  onPress?: (isTurnOn: boolean) => void;
  leftText?: string;
  rightText?: string;
  primaryColor?: string;
  secondaryColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  leftTextStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  /** Read by screen readers instead of the two labels. */
  accessibilityLabel?: string;
}

/** A pill with two labelled halves, one of them chosen. */
export function SwitchView({
  isTurnOn = false,
  onPress,
  leftText,
  rightText,
  primaryColor = AppTheme.colors.primary,
  secondaryColor = AppTheme.colors.tertiary,
  containerStyle,
  leftTextStyle,
  rightTextStyle,
  accessibilityLabel,
}: SwitchViewProps) {
  // The pill's background and the chosen half's text share this colour. With isTurnOn false it is
  // secondaryColor: the left half is white with secondaryColor text, and the right label is white
  // on the pill.
  const color = isTurnOn ? primaryColor : secondaryColor;
  // The colour comes after textStyle in the array, so a caller's text style can change the font
  // but not the colour.
  const half = (text: string | undefined, textStyle: StyleProp<TextStyle>, isChosen: boolean) => (
    <View style={[styles.half, isChosen && styles.chosen]}>
      <Text numberOfLines={1} style={[styles.text, textStyle, { color: isChosen ? color : AppTheme.colors.white }]}>
        {text}
      </Text>
    </View>
  );
  return (
    <TouchableDebounce
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      activeOpacity={0.8}
      aria-checked={isTurnOn}
      onPress={() => onPress?.(isTurnOn)}
      style={[styles.pill, { backgroundColor: color }, containerStyle]}
    >
      {half(leftText, leftTextStyle, !isTurnOn)}
      {half(rightText, rightTextStyle, isTurnOn)}
    </TouchableDebounce>
  );
}

/**
 * A height of 30 less the padding of 1 on both sides leaves 28 for a half, so the radii 15 and 14
 * keep both ends fully round.
 */
const styles = StyleSheet.create({
  pill: { borderRadius: 15, flexDirection: 'row', height: 30, padding: 1 },
  half: { alignItems: 'center', borderRadius: 14, flex: 1, justifyContent: 'center', paddingHorizontal: 8 },
  chosen: { backgroundColor: AppTheme.colors.white },
  text: { fontSize: AppTheme.fontSize.h4 },
});
