import { type ReactElement, type Ref, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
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

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { errorProps, FieldError, keepFocusProps } from './fieldParts';
import { findError, type InputRules, messages } from './inputValidationRules';
import { TextInputWrapFont, type TextInputWrapFontProps } from './TextInputWrapFont';

export interface InputValidationHandle {
  isValid: () => boolean;
  blur: () => void;
}

export interface InputValidationProps extends InputRules, Omit<TextInputWrapFontProps, 'ref'> {
  ref?: Ref<InputValidationHandle>;
  label?: string;
  /** Grey box, text with a line under it, or a bare box. */
  type?: 'solid' | 'clear' | (string & {});
  /** Debounce delay before the text is validated and reported, in ms. */
  delayTime?: number;
  onTextChange?: (text: string) => void;
  leftIcon?: FieldIcon;
  rightIcon?: FieldIcon;
  onPressIconLeft?: () => void;
  onPressIconRight?: () => void;
  /** Accessible names of the pressable icons. */
  leftIconLabel?: string;
  rightIconLabel?: string;
  hasClearIcon?: boolean;
  clearTextCallback?: () => void;
  hasFocusEffect?: boolean;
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

type FieldIcon = keyof typeof iconsPNG | ReactElement;

const ERROR_COLOR = '#ed0000';

function SideIcon(props: {
  icon: FieldIcon;
  label?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}) {
  if (typeof props.icon !== 'string') {
    return props.icon;
  }
  return (
    <TouchableDebounce
      accessibilityLabel={props.label}
      accessible={!!props.onPress}
      disabled={!props.onPress}
      onPress={props.onPress}
      style={[styles.icon, props.style]}
      {...keepFocusProps}
    >
      <Icon color={null} icon={iconsPNG[props.icon]} style={props.iconStyle} />
    </TouchableDebounce>
  );
}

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
  const [committedText, setCommittedText] = useState<string>();
  const [error, setError] = useState<string>();
  const [debounceMs] = useState(delayTime);
  const errorId = useId();
  const input = useRef<TextInput>(null);
  const debounceTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({ isValid: () => !error, blur: () => input.current?.blur() }), [error]);

  const commit = (text: string) => {
    debounceTimer.current = undefined;
    setCommittedText(text);
    setError(findError(text, { required, minLength, validationType, positiveNumber }));
    onTextChange?.(text);
  };
  // The timer must use the latest rules and callback.
  const latestCommit = useRef(commit);
  useEffect(() => {
    latestCommit.current = commit;
  });
  useEffect(() => () => clearTimeout(debounceTimer.current), []);

  const change = (text: string) => {
    clearTimeout(debounceTimer.current);
    debounceTimer.current = setTimeout(() => latestCommit.current(text), debounceMs);
    onChangeText?.(text);
  };

  const clear = () => {
    clearTimeout(debounceTimer.current);
    debounceTimer.current = undefined;
    input.current?.clear();
    clearTextCallback?.();
    setCommittedText('');
    if (required) {
      setError(messages.isRequired);
    }
  };

  const keyboardTypes: Partial<Record<string, KeyboardTypeOptions>> = { phone: 'phone-pad', number: keyboardType };
  const isSolid = type === 'solid';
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
            // Pending text is validated when the debounce fires.
            if (required && committedText === '' && !error && !debounceTimer.current) {
              setError(messages.isRequired);
            }
            onBlur?.(event);
          }}
          onChangeText={change}
          onFocus={event => {
            setIsFocused(true);
            setCommittedText(committedText ?? others.defaultValue ?? '');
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
          hasClearIcon && !!committedText && <SideIcon icon="clear_circle" label="Xoá" onPress={clear} />
        )}
      </View>
      <FieldError nativeID={errorId} style={[styles.error, errorStyle]}>
        {error}
      </FieldError>
    </View>
  );
}, messages);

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
  icon: { paddingHorizontal: AppSpaces.S8 },
  input: { flex: 1, fontSize: 19, height: '100%' },
  underlined: { borderBottomColor: AppTheme.colors.tertiary_light, borderBottomWidth: 2 },
  error: { color: ERROR_COLOR, fontSize: FSize.S12, marginLeft: 0, marginTop: AppSpaces.S2 },
});
