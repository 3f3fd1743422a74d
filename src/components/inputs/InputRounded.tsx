/*
 * Wraps a text input in a container and lays at most one accessory over it: a search icon at the
 * start or a clear button at the end. Focus is tracked here and the text by the parent; together
 * they decide which accessory is shown and how much padding the text needs. Incoming styles are
 * filtered first, so that each reaches only the layer where it keeps the overlay aligned.
 */
import { memo, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { keepFocusProps, pickStyle } from './fieldParts';
import { TextInputWrapFont, type TextInputWrapFontProps } from './TextInputWrapFont';

export interface InputRoundedProps extends TextInputWrapFontProps {
  /** "search" shows a search icon while the field is empty and unfocused. */
  type?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A pill-shaped field for searches and short texts. */
export const InputRounded = memo(function InputRounded({
  type,
  value,
  onChangeText,
  onFocus,
  onBlur,
  style,
  containerStyle,
  ...others
}: InputRoundedProps) {
  const [isFocused, setIsFocused] = useState(false);
  // Margins and flex would move or resize the input inside its container, away from the
  // accessories, which are placed against the container. They belong in `containerStyle`.
  const inputStyle = useMemo(() => pickStyle(style, name => !/^(margin|flex)/.test(name)), [style]);
  // Padding here would shift the input but not the absolutely positioned accessories.
  const container = useMemo(() => pickStyle(containerStyle, name => !name.startsWith('padding')), [containerStyle]);

  const hasSearchIcon = type === 'search' && !isFocused && !value;
  // Never true together with the search icon, which needs an unfocused field. Losing focus
  // unmounts the button, so the focus has to survive a press on it.
  const hasClearButton = isFocused && !!value;
  // Also sets the rounding: a height of 40 gives a radius of 20, a full half circle at each end.
  const height = inputStyle.height ?? AppSpaces.S48;

  // `others` is spread first, so the handlers below stay in place and call the caller's own ones.
  // The focus style comes after the caller's style, so its border colour wins.
  return (
    <View style={container}>
      <TextInputWrapFont
        placeholderTextColor={AppColors.tertiary_grey}
        {...others}
        onBlur={event => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        onChangeText={onChangeText}
        onFocus={event => {
          setIsFocused(true);
          onFocus?.(event);
        }}
        style={[
          styles.input,
          { borderRadius: Number(height) / 2, height },
          others.multiline && styles.multiline,
          hasSearchIcon && styles.besideSearchIcon,
          hasClearButton && styles.besideClearButton,
          inputStyle,
          isFocused && styles.focused,
        ]}
        value={value}
      />
      {hasSearchIcon && (
        <View style={[styles.accessory, styles.searchIcon]}>
          <Icon color={AppColors.tertiary_grey} icon="search" />
        </View>
      )}
      {hasClearButton && (
        <TouchableDebounce
          accessibilityLabel="Xoá"
          hitSlop={HitSlop}
          onPress={() => onChangeText?.('')}
          style={[styles.accessory, styles.clearButton]}
          {...keepFocusProps}
        >
          <Icon icon="x_circle" />
        </TouchableDebounce>
      )}
    </View>
  );
});

/**
 * The search icon ignores touches, so a tap on it lands on the input below and focuses it.
 */
const styles = StyleSheet.create({
  input: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderColor: AppColors.transparent,
    borderWidth: 1,
    color: AppColors.black,
    fontSize: FSize.S14,
    fontWeight: '500',
    paddingHorizontal: AppSpaces.S16,
  },
  // The corners of a tall pill would cut off the first line.
  multiline: { borderRadius: AppSpaces.S24, paddingVertical: AppSpaces.S12, textAlignVertical: 'top' },
  focused: { borderColor: AppColors.black },
  besideSearchIcon: { paddingLeft: AppSpaces.S48 },
  besideClearButton: { paddingRight: AppSpaces.S44 },
  accessory: { bottom: 0, justifyContent: 'center', position: 'absolute', top: 0, width: AppSpaces.S24 },
  searchIcon: { left: AppSpaces.S12, pointerEvents: 'none' },
  clearButton: { right: AppSpaces.S12 },
});
