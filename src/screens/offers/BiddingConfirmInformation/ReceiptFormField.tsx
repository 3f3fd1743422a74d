/*
 * Shows one receipt field as a floating-label input, a plain titled box or, when not editable,
 * bold text that can be selected. It is memoized, so callers should pass stable handlers; a new
 * function on each render would make it render every time.
 */
import { memo } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { InputTitle, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface ReceiptFormFieldProps extends TextInputProps {
  title: string;
  editable: boolean;
  /** A plain box under the title, instead of the floating label. */
  isPlain?: boolean;
  /**
   * Reaches the floating-label input only; the plain box goes without it.
   */
  mask?: string;
}

export const ReceiptFormField = memo(function ReceiptFormField({
  title,
  editable,
  isPlain,
  mask,
  ...input
}: ReceiptFormFieldProps) {
  if (editable && !isPlain) {
    return <InputTitle {...input} title={title} mask={mask} />;
  }
  // Read-only mode uses just `value` from the input props; placeholder, length limit and handlers
  // have no effect there.
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      {editable ? (
        <TextInput {...input} accessibilityLabel={title} style={styles.input} />
      ) : (
        <Text selectable style={styles.value}>
          {input.value}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { gap: AppSpaces.S4 },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  input: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    fontSize: FSize.S16,
    fontWeight: '500',
    height: AppSpaces.S44,
    paddingHorizontal: AppSpaces.S16,
  },
  value: { fontWeight: '700' },
});
