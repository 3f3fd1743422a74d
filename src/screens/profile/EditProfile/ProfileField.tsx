/*
 * Draws one labelled row of the profile form, either as an input or as plain text. The presence of
 * `onChangeText` alone decides which.
 */
import { StyleSheet, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import type { TextInputWrapFontProps } from '@/components/inputs/TextInputWrapFont';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * Other input props are handed to the input and have no effect on a read-only field.
 */
interface ProfileFieldProps extends TextInputWrapFontProps {
  /**
   * Also the input's accessibility label, by which screen readers and the tests find the field.
   */
  caption: string;
}

/** A caption above a rounded box; without `onChangeText` the value is read-only. */
export function ProfileField({ caption, value, onChangeText, ...others }: ProfileFieldProps) {
  // The order of the props matters: `maxLength` stands before the spread, so a caller can replace
  // 255, as the name field does with 32. The label, handler, style and value stand after it, so
  // the spread can't replace them.
  return (
    <View style={styles.field}>
      <Text style={styles.caption}>{caption}</Text>
      {onChangeText ? (
        <TextInput
          maxLength={255}
          {...others}
          accessibilityLabel={caption}
          onChangeText={onChangeText}
          style={[styles.box, styles.input]}
          value={value}
        />
      ) : (
        <View style={[styles.box, styles.readOnly]}>
          <Text numberOfLines={1} style={styles.account}>
            {value}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * `box` is shared by both variants, so they have the same height and shape; only colour and text
 * differ.
 */
const styles = StyleSheet.create({
  field: { gap: AppSpaces.S8, paddingBottom: AppSpaces.S24 },
  caption: { fontSize: FSize.S12, fontWeight: '500' },
  box: {
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S48,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S16,
  },
  input: { backgroundColor: AppColors.tertiary_grey_3, fontSize: FSize.S16, fontWeight: '600' },
  readOnly: { backgroundColor: AppTheme.colors.tertiary_grey },
  account: { fontSize: FSize.S16, fontWeight: '700' },
});
