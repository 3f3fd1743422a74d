import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { AppTheme } from '@/theme/colors';
import { fontFamily } from '@/theme/sizes';

import { useLengthLimit } from './useLengthLimit';

export interface TextInputWrapFontProps extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The platform's text input in the app's font. Styled text can be given as children, beside the `value`. */
export function TextInputWrapFont({ style, ...others }: TextInputWrapFontProps) {
  const limit = useLengthLimit(others);
  return (
    <TextInput
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      placeholderTextColor={AppTheme.colors.tertiary}
      accessibilityLabel={others.placeholder}
      {...others}
      {...limit}
      // A native field takes styled text in place of a value.
      value={others.children ? undefined : others.value}
      style={[styles.input, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    color: AppTheme.colors.secondary,
    fontFamily,
    // Only a solid, zero-width outline hides the browser's focus ring.
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
});
