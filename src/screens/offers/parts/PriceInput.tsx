import { useRef } from 'react';
import { Pressable, StyleSheet, type TextInput as Field, type TextInputProps, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyNoVNDHaveSpace } from '@/utils/formatting';

const MAX_DIGITS = 12;

interface PriceInputProps extends Omit<TextInputProps, 'value' | 'onChange'> {
  accessibilityLabel: string;
  price?: number;
  /** Gets no price when the field was emptied or holds no number. */
  onChangePrice: (price?: number) => void;
}

/** A large price in whole dong, grouped while it is typed. */
export function PriceInput({ price, onChangePrice, placeholder = '0', ...input }: PriceInputProps) {
  const field = useRef<Field>(null);
  const text = price === undefined ? '' : formatMoneyNoVNDHaveSpace(price);

  function type(typed: string) {
    const digits = typed.trim().replace(/[.,|]/g, '');
    if (digits.length <= MAX_DIGITS) {
      // The digits of a pasted "1.5tr" or "1500k" are not the price that was meant.
      onChangePrice(/^\d+$/.test(digits) ? Number(digits) : undefined);
    }
  }

  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.row} onPress={() => field.current?.focus()}>
      <View style={styles.box}>
        {/* A browser's field doesn't grow with its text, so this copy gives it its width. */}
        <Text aria-hidden numberOfLines={1} style={[styles.digits, styles.sizer]}>
          {text || placeholder}
        </Text>
        <TextInput
          keyboardType="decimal-pad"
          placeholder={placeholder}
          placeholderTextColor={AppColors.tertiary_grey}
          {...input}
          ref={field}
          style={[styles.digits, styles.input]}
          value={text}
          onChangeText={type}
        />
      </View>
      <Text style={styles.digits}>đ</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', paddingVertical: AppSpaces.S16 },
  box: { flexShrink: 1 },
  digits: { color: AppColors.primary_green, fontSize: FSize.S32, fontWeight: '700' },
  sizer: { opacity: 0, paddingRight: AppSpaces.S8 },
  input: { ...StyleSheet.absoluteFill, width: '100%' },
});
