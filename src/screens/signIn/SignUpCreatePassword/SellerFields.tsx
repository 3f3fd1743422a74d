/*
 * Renders the extra section for sellers below the password. It keeps no values of its own: both
 * texts live in the parent, which also receives the focus, layout and submit events. The
 * keyboard's action key leads from the tax code to the address and from there to the parent's
 * submit.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet, type TextInput, View, type ViewProps } from 'react-native';

import { InputTitle, SeparatorLine, Text } from '@/components/DesignKit';
import { AppSpaces, FSize } from '@/theme/sizes';

interface SellerFieldsProps {
  /**
   * Owned by the parent, so that its password field can move the focus here.
   */
  taxCodeRef: RefObject<TextInput | null>;
  taxCode: string;
  address: string;
  onTaxCodeChange: (taxCode: string) => void;
  onAddressChange: (address: string) => void;
  /**
   * Shared by both inputs, so focusing either one reports the same section.
   */
  onFocus: () => void;
  /**
   * Measures the whole block including its heading, not a single input.
   */
  onLayout: ViewProps['onLayout'];
  onSubmit: () => void;
}

/** A seller's tax code and address, both optional. */
export function SellerFields({
  taxCodeRef,
  taxCode,
  address,
  onTaxCodeChange,
  onAddressChange,
  onFocus,
  onLayout,
  onSubmit,
}: SellerFieldsProps) {
  // Stays local because only the tax code field above it moves the focus here.
  const addressField = useRef<TextInput>(null);
  return (
    <View onLayout={onLayout} style={styles.seller}>
      <SeparatorLine />
      <Text accessibilityRole="header" style={styles.heading}>
        Thông tin dành cho người bán hàng
      </Text>
      <InputTitle
        maxLength={128}
        onChangeText={onTaxCodeChange}
        onFocus={onFocus}
        onSubmitEditing={() => addressField.current?.focus()}
        ref={taxCodeRef}
        returnKeyType="next"
        submitBehavior="submit"
        title="Mã số thuế (nếu có)"
        value={taxCode}
      />
      <InputTitle
        autoComplete="street-address"
        maxLength={256}
        onChangeText={onAddressChange}
        onFocus={onFocus}
        onSubmitEditing={onSubmit}
        ref={addressField}
        returnKeyType="done"
        title="Địa chỉ thường trú (nếu có)"
        value={address}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  seller: { gap: AppSpaces.S16, marginTop: AppSpaces.S24 },
  heading: { fontSize: FSize.S16, fontWeight: '700' },
});
