/*
 * Draws one password field with a title, a button that reveals the text and an error line. The
 * text and the error belong to the parent; only the revealed and focused flags are kept here,
 * separately for each field.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { errorProps, FieldError, keepFocusProps } from '@/components/inputs/fieldParts';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * Whatever else the text input accepts can be passed too and is handed on to it.
 */
interface ValidatePasswordInputProps extends TextInputWrapFontProps {
  title: string;
  /**
   * Null and undefined both mean that there is nothing to show.
   */
  error?: string | null;
}

/** An underlined password field with its error below. */
export function ValidatePasswordInput({ title, error, ...input }: ValidatePasswordInputProps) {
  const [isRevealed, setRevealed] = useState(false);
  const [isFocused, setFocused] = useState(false);
  // Given to both the input and the error text, so the two can be linked.
  const errorId = useId();
  // An error wins over focus: a focused field with an error keeps the error colour. Without one,
  // the line is black when focused and grey otherwise.
  const lineColor = (error && AppColors.error) || (isFocused ? AppColors.black : AppColors.tertiary_grey_2);
  // The order of the input's props matters. A caller can override the label and the two auto
  // settings placed before the spread, but not onBlur, onFocus, secureTextEntry or style, which
  // come after it. The reveal button has no debounce, so two quick presses show and hide the text
  // again.
  return (
    <View>
      <Text style={styles.title}>
        {title}
        <Text style={styles.star}> *</Text>
      </Text>
      <View style={[styles.box, { borderBottomColor: lineColor }]}>
        <TextInput
          accessibilityLabel={title}
          autoCapitalize="none"
          autoCorrect={false}
          {...input}
          {...errorProps(error ?? undefined, errorId)}
          onBlur={() => setFocused(false)}
          onFocus={() => setFocused(true)}
          secureTextEntry={!isRevealed}
          style={styles.input}
        />
        <TouchableDebounce
          accessibilityLabel={isRevealed ? 'Ẩn mật khẩu' : 'Hiện mật khẩu'}
          hitSlop={HitSlop}
          noDebounce
          onPress={() => setRevealed(!isRevealed)}
          {...keepFocusProps}
        >
          <Icon icon={isRevealed ? 'eye' : 'eye_watch'} />
        </TouchableDebounce>
      </View>
      <FieldError nativeID={errorId} style={styles.error}>
        {error}
      </FieldError>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: FSize.S14, fontWeight: '700' },
  star: { color: AppColors.error },
  box: { alignItems: 'center', borderBottomWidth: 1, flexDirection: 'row', gap: AppSpaces.S8 },
  input: { flex: 1, fontSize: FSize.S14, height: AppSpaces.S36 },
  error: { marginLeft: 0 },
});
