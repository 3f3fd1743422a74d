/*
 * Draws the bordered mark of a checkbox or radio button, optionally beside a label. The mark is
 * built first, and the type of `children` then picks the layout: none gives the bare mark, a
 * string gives a styled label, and other content is placed beside the mark as it is. The component
 * is controlled: `checked` comes from the parent, and a press only calls `onPress`.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface BaseChoiceProps {
  checked?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  activeColor?: ColorValue;
  inactiveColor?: ColorValue;
  size?: number;
  /** The style of the row that holds the mark and its label. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** Screen readers need either a text child or a label. */
type ChoiceLabelProps =
  { children: string; accessibilityLabel?: string } | { children?: ReactNode; accessibilityLabel: string };

export type ChoiceProps = BaseChoiceProps & ChoiceLabelProps;

/**
 * `size` is optional for users of the two wrappers but required here, so each wrapper has to
 * supply its own default.
 */
type ChoiceMarkProps = ChoiceProps & {
  role: 'checkbox' | 'radio';
  size: number;
  borderRadius: number;
  renderIndicator: (color: ColorValue) => ReactNode;
  isLabelPressable?: boolean;
};

/** Shared base of `Checkbox` and `RadioButton`. */
export function ChoiceMark({
  role,
  checked = false,
  onPress,
  disabled = false,
  activeColor = AppColors.primary_green,
  inactiveColor = AppColors.black,
  size,
  borderRadius,
  renderIndicator,
  isLabelPressable = false,
  containerStyle,
  accessibilityLabel,
  children,
}: ChoiceMarkProps) {
  // A string child doubles as the accessible name when no `accessibilityLabel` is given. Other
  // content cannot be read this way, hence the label that `ChoiceLabelProps` demands for it.
  const text = typeof children === 'string' ? children : undefined;
  // Disabled takes precedence over checked. The same colour goes to the border and to the
  // indicator.
  const color = disabled ? AppColors.tertiary_grey_3 : checked ? activeColor : inactiveColor;

  // `containerStyle` belongs to the outermost element, so the mark takes it only when it stands
  // alone. The size, border colour and radius come later in the array and cannot be overridden by
  // it.
  const mark = (
    <TouchableDebounce
      accessibilityLabel={accessibilityLabel || text}
      accessibilityRole={role}
      aria-checked={checked}
      // Without `onPress`, the parent row handles the press.
      disabled={disabled || !onPress}
      hitSlop={HitSlop}
      onPress={onPress}
      style={[
        !children && containerStyle,
        styles.mark,
        { width: size, height: size, borderColor: color, borderRadius },
      ]}
    >
      {checked && renderIndicator(color)}
    </TouchableDebounce>
  );
  // An empty string also ends here, so it leaves no empty label or gap.
  if (!children) {
    return mark;
  }
  if (!text) {
    return (
      <View style={[styles.row, containerStyle]}>
        {mark}
        {children}
      </View>
    );
  }

  // `flexShrink` lets a long label wrap within the row instead of running past its edge.
  const label = <Text style={[styles.label, disabled && styles.disabledLabel]}>{text}</Text>;
  return (
    <View style={[styles.row, styles.labelled, containerStyle]}>
      {mark}
      {isLabelPressable ? (
        // The mark already exposes the accessible name and role.
        <TouchableDebounce
          accessible={false}
          accessibilityRole={undefined}
          disabled={disabled || !onPress}
          focusable={false}
          onPress={onPress}
          style={styles.label}
        >
          {label}
        </TouchableDebounce>
      ) : (
        label
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  labelled: { gap: AppSpaces.S12 },
  mark: { alignItems: 'center', borderWidth: 2, justifyContent: 'center' },
  label: { flexShrink: 1 },
  disabledLabel: { color: AppColors.tertiary_grey },
});
