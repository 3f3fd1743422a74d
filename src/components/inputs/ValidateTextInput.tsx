import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputProps, type TextStyle, View, type ViewStyle } from 'react-native';

import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { ValidateFieldInput } from '@/utils/ValidateFieldInput';

import { errorProps, FieldError } from './fieldParts';
import { TextInputWrapFont } from './TextInputWrapFont';

export const MAX_TEXT_LENGTH = 255;

interface ValidateTextInputProps extends Pick<
  TextInputProps,
  'autoComplete' | 'editable' | 'inputMode' | 'onSubmitEditing' | 'placeholder' | 'returnKeyType'
> {
  value: string;
  /** Passed to the callbacks, so that several fields can share them. */
  keyField?: string;
  /** A rule of `ValidateFieldInput`. */
  typeValidate?: string;
  getStatusValidate?: (result: { status: boolean; keyField?: string }) => void;
  onChangeText: (text: string, keyField?: string) => void;
  /** Shows the field as invalid, with the message of its last check. */
  isNoValidated?: boolean;
  /** The box around the field. */
  style?: StyleProp<ViewStyle>;
  /** Replaces the line under the text. */
  styleInput?: StyleProp<TextStyle>;
}

/**
 * A one-line field that checks what is typed, and leaves it to its screen when to show the result. A value that can't be
 * edited is shown whole.
 */
export function ValidateTextInput({
  value,
  keyField,
  typeValidate = 'noEmpty',
  getStatusValidate,
  onChangeText,
  isNoValidated = false,
  editable = true,
  style,
  styleInput,
  ...others
}: ValidateTextInputProps) {
  const [isFocused, setFocused] = useState(false);
  const [message, setMessage] = useState<string>();
  const errorId = useId();
  const hasMark = isNoValidated && !!message;
  const error = isNoValidated ? message || 'Thông tin này là bắt buộc' : undefined;

  const change = (text: string) => {
    onChangeText(text, keyField);
    ValidateFieldInput({ text, typeValidate, maxLength: MAX_TEXT_LENGTH }, validation => {
      getStatusValidate?.({ status: validation.result, keyField });
      setMessage(validation.message);
    });
  };

  const underline = isNoValidated
    ? AppColors.error
    : isFocused
      ? AppTheme.colors.secondary
      : AppTheme.colors.greyWeight1;
  return (
    <View>
      <View style={[styles.box, style, hasMark && styles.invalidBox]}>
        {editable ? (
          <TextInputWrapFont
            {...others}
            {...errorProps(error, errorId)}
            value={value}
            style={[styles.input, styleInput ?? [styles.underlined, { borderBottomColor: underline }]]}
            onBlur={() => setFocused(false)}
            onChangeText={change}
            onFocus={() => setFocused(true)}
          />
        ) : (
          <Text selectable style={styles.readOnly}>
            {value}
          </Text>
        )}
        {hasMark && <Icon icon="info" color={AppColors.error} />}
      </View>
      <FieldError nativeID={errorId} style={styles.error}>
        {error}
      </FieldError>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S8 },
  invalidBox: { borderColor: AppColors.error, borderStyle: 'solid', borderWidth: 1 },
  input: { flex: 1, fontSize: FSize.S14, height: AppSpaces.S32, textAlignVertical: 'center' },
  underlined: { borderBottomWidth: 1 },
  readOnly: { color: AppTheme.colors.greyWeight2, flex: 1, fontSize: FSize.S14, minWidth: 0 },
  error: { marginLeft: 0, marginTop: AppSpaces.S8 },
});
