/*
 * Renders a labelled input that keeps its own text, with icons at its sides and an error message
 * below. `useValidatedText` holds the text and the error, and the component feeds it the input's
 * events: focus, change, blur and clear. Its results come back as the border colour, the message,
 * the clear icon and the answer of the ref's `isValid`. As the native input owns what is
 * displayed, clearing has to be done both in the hook and on the input.
 */
import { type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  type ImageStyle,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { errorProps, FieldError } from './fieldParts';
import { type InputRules, messages } from './inputValidationRules';
import { type FieldIcon, SideIcon } from './SideIcon';
import { TextInputWrapFont, type TextInputWrapFontProps } from './TextInputWrapFont';
import { useValidatedText } from './useValidatedText';

export interface InputValidationHandle {
  /**
   * True while no error is held. It doesn't run the rules, so an untouched required field counts
   * as valid.
   */
  isValid: () => boolean;
  blur: () => void;
}

/**
 * The input's own `ref` type is left out because a ref to this component gives the handle above,
 * not the native input.
 */
export interface InputValidationProps extends InputRules, Omit<TextInputWrapFontProps, 'ref'> {
  ref?: Ref<InputValidationHandle>;
  /**
   * Also the input's accessible name, in place of the placeholder, and it raises the minimum
   * height from 70 to 90.
   */
  label?: string;
  /** Grey box, text with a line under it, or a bare box. */
  type?: 'solid' | 'clear' | (string & {});
  /** Debounce delay before the text is validated and reported, in ms. */
  delayTime?: number;
  /**
   * Called after the delay, unlike `onChangeText`, which is called on each change. The clear icon
   * doesn't call it.
   */
  onTextChange?: (text: string) => void;
  leftIcon?: FieldIcon;
  /**
   * Takes the place of the clear icon, even when `hasClearIcon` is set.
   */
  rightIcon?: FieldIcon;
  onPressIconLeft?: () => void;
  onPressIconRight?: () => void;
  /** Accessible names of the pressable icons. */
  leftIconLabel?: string;
  rightIconLabel?: string;
  hasClearIcon?: boolean;
  /**
   * The one callback for a press on the clear icon.
   */
  clearTextCallback?: () => void;
  hasFocusEffect?: boolean;
  /**
   * Has no effect without `hasFocusEffect`, and gives way to the error colour in a solid field.
   */
  focusedBorderColor?: ColorValue;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  leftIconContainerStyle?: StyleProp<ViewStyle>;
  leftIconStyle?: StyleProp<ImageStyle>;
  rightIconContainerStyle?: StyleProp<ViewStyle>;
  rightIconStyle?: StyleProp<ImageStyle>;
}

/**
 * Used for both the border and the message; `errorStyle` can change the message alone.
 */
const ERROR_COLOR = '#ed0000';

/** An uncontrolled field with debounced validation. */
export const InputValidation = Object.assign(function InputValidation({
  ref,
  label,
  type = 'solid',
  required = false,
  minLength,
  validationType,
  positiveNumber = false,
  delayTime = 300,
  onTextChange,
  leftIcon,
  rightIcon,
  onPressIconLeft,
  onPressIconRight,
  leftIconLabel,
  rightIconLabel,
  hasClearIcon = false,
  clearTextCallback,
  hasFocusEffect = false,
  focusedBorderColor = 'black',
  keyboardType = 'number-pad',
  labelStyle,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  errorStyle,
  leftIconContainerStyle,
  leftIconStyle,
  rightIconContainerStyle,
  rightIconStyle,
  style,
  onBlur,
  onChangeText,
  onFocus,
  ...others
}: InputValidationProps) {
  const [isFocused, setIsFocused] = useState(false);
  const errorId = useId();
  const input = useRef<TextInput>(null);
  // Built anew on each render and passed along with the current callback, so that a delay already
  // running ends with the latest of both.
  const rules = { required, minLength, validationType, positiveNumber };
  const { text, error, ...validation } = useValidatedText(rules, delayTime, onTextChange);

  // Depends on `error` because `isValid` captures it; a handle kept from an earlier render would
  // give an outdated answer.
  useImperativeHandle(ref, () => ({ isValid: () => !error, blur: () => input.current?.blur() }), [error]);

  // The hook is emptied first, which drops the pending change and applies the rules to the empty
  // text. The input has no `value` to follow, so its text must be cleared separately.
  const clear = () => {
    validation.clear();
    input.current?.clear();
    clearTextCallback?.();
  };

  // The `keyboardType` prop counts for numbers alone. Phone fields get the phone pad, and any
  // other type, or none, falls through to "default".
  const keyboardTypes: Partial<Record<string, KeyboardTypeOptions>> = { phone: 'phone-pad', number: keyboardType };
  const isSolid = type === 'solid';
  // False or undefined when neither case applies, and the box then keeps its own border colour.
  // Types other than "solid" show an error by its message without a red border.
  const borderColor = (isSolid && error && ERROR_COLOR) || (hasFocusEffect && isFocused && focusedBorderColor);

  return (
    <View style={[{ minHeight: label ? 90 : 70 }, containerStyle]}>
      {!!label && <Text style={[styles.label, labelStyle]}>{label}</Text>}
      <View
        style={[
          styles.box,
          isSolid && styles.solid,
          (leftIcon || rightIcon) && styles.besideIcon,
          inputContainerStyle,
          !!borderColor && { borderColor },
        ]}
      >
        {leftIcon && (
          <SideIcon
            icon={leftIcon}
            iconStyle={leftIconStyle}
            label={leftIconLabel}
            onPress={onPressIconLeft}
            style={leftIconContainerStyle}
          />
        )}
        <TextInputWrapFont
          accessibilityLabel={label ?? others.placeholder}
          {...others}
          {...errorProps(error, errorId)}
          keyboardType={keyboardTypes[validationType ?? ''] ?? 'default'}
          onBlur={event => {
            setIsFocused(false);
            // Tells the hook that the user has left, from which point an empty required field is
            // an error.
            validation.leave();
            onBlur?.(event);
          }}
          onChangeText={typed => {
            // The hook gets the text before the caller's handler runs.
            validation.change(typed);
            onChangeText?.(typed);
          }}
          onFocus={event => {
            setIsFocused(true);
            // The default text causes no change event, so it is handed over here; without it a
            // required field that has one would be judged empty on blur.
            validation.enter(others.defaultValue);
            onFocus?.(event);
          }}
          ref={input}
          style={[styles.input, type === 'clear' && styles.underlined, inputStyle, style]}
        />
        {rightIcon ? (
          <SideIcon
            icon={rightIcon}
            iconStyle={rightIconStyle}
            label={rightIconLabel}
            onPress={onPressIconRight}
            style={rightIconContainerStyle}
          />
        ) : (
          hasClearIcon && !!text && <SideIcon icon="clear_circle" label="Xoá" onPress={clear} />
        )}
      </View>
      <FieldError nativeID={errorId} style={[styles.error, errorStyle]}>
        {error}
      </FieldError>
    </View>
  );
}, messages);

/**
 * The box has a transparent border from the start, so colouring it for focus or an error doesn't
 * change the layout.
 */
const styles = StyleSheet.create({
  label: { lineHeight: 20 },
  box: {
    alignItems: 'center',
    borderColor: 'transparent',
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexDirection: 'row',
    height: AppSpaces.S50,
    paddingHorizontal: AppSpaces.S16,
  },
  solid: { backgroundColor: AppTheme.colors.tertiary_grey },
  besideIcon: { paddingHorizontal: AppSpaces.S8 },
  input: { flex: 1, fontSize: 19, height: '100%' },
  underlined: { borderBottomColor: AppTheme.colors.tertiary_light, borderBottomWidth: 2 },
  error: { color: ERROR_COLOR, fontSize: FSize.S12, marginLeft: 0, marginTop: AppSpaces.S2 },
});
