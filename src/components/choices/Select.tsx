/*
 * Draws a form field that looks like an input but hands its press to the caller, which opens the
 * picker and later passes the chosen text back as `display`. That text switches the layout: while
 * it is missing or empty, the title sits centred as a placeholder; afterwards it shrinks to a
 * caption above the value. Validity is also decided by the caller, and adds a red border and a
 * message below the box.
 */
import { memo, type ReactElement, useId } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { errorProps, FieldError, splitStyle } from '@/components/inputs/fieldParts';
import { Icon, type IconName } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface SelectProps {
  title?: string;
  /** The chosen value's text. */
  display?: string | null;
  /**
   * Adds a star to the title and nothing else; checking that a value was chosen is up to the
   * caller.
   */
  isRequire?: boolean;
  /** An icon name, or an element that positions itself. */
  icon?: IconName | ReactElement;
  /** Opens the picker. */
  onPress?: () => void;
  /** false marks the field and shows `inValidMessage`. */
  isValid?: boolean;
  inValidMessage?: string;
  /**
   * Applies to the title once there is a value; until then the title takes `placeHolderStyle`
   * instead.
   */
  titleStyle?: StyleProp<TextStyle>;
  placeHolderStyle?: StyleProp<TextStyle>;
  displayStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A form field that opens a picker. */
export const Select = memo(function Select({
  title,
  display,
  isRequire,
  icon = 'chevron_right',
  onPress,
  isValid,
  inValidMessage,
  titleStyle,
  placeHolderStyle,
  displayStyle,
  style,
}: SelectProps) {
  const errorId = useId();
  // Compared with false on purpose: an undefined `isValid` means not judged yet and shows no
  // error. A field that is invalid without a message still gets the red border.
  const error = isValid === false ? inValidMessage : undefined;
  // The caller's single `style` is divided between the wrapper, which also holds the error text,
  // and the pressable box.
  const { outerStyle, boxStyle } = splitStyle(style);
  return (
    <View style={outerStyle}>
      <TouchableDebounce
        {...errorProps(error, errorId)}
        onPress={onPress}
        style={[styles.box, isValid === false && styles.invalid, boxStyle]}
      >
        {!!title && (
          <View style={[styles.captionRow, !display && styles.centered]}>
            <Text
              numberOfLines={1}
              style={display ? [styles.caption, titleStyle] : [styles.placeholder, placeHolderStyle]}
            >
              {title}
              {isRequire && (display ? <Text style={styles.star}>*</Text> : '*')}
            </Text>
          </View>
        )}
        {!!display && <Text style={[styles.value, displayStyle]}>{display}</Text>}
        {typeof icon === 'string' ? <Icon icon={icon} style={styles.icon} /> : icon}
      </TouchableDebounce>
      <FieldError nativeID={errorId}>{error}</FieldError>
    </View>
  );
});

/**
 * The right padding, S40, keeps text clear of the icon, which is positioned absolutely and takes
 * no space itself. `centered` follows `captionRow` in the style array, so its zero top padding
 * wins.
 */
const styles = StyleSheet.create({
  box: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderColor: AppColors.transparent,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    // As high as its neighbour in a row.
    flexGrow: 1,
    justifyContent: 'center',
    minHeight: AppSpaces.S60,
    paddingLeft: AppSpaces.S16,
    paddingRight: AppSpaces.S40,
    paddingVertical: AppSpaces.S3,
  },
  invalid: { borderColor: AppColors.error },
  captionRow: { height: AppSpaces.S28, paddingTop: AppSpaces.S4 },
  centered: { justifyContent: 'center', paddingTop: 0 },
  caption: { color: AppColors.tertiary_grey, fontSize: FSize.S10 },
  star: { color: AppColors.error, fontSize: FSize.S10 },
  placeholder: { color: AppColors.tertiary_grey, fontSize: FSize.S16 },
  value: { fontSize: FSize.S16 },
  icon: { position: 'absolute', right: AppSpaces.S8 },
});
