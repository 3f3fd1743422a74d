/*
 * Collects the receiver's name, address and, where allowed, phone number, together with a payment
 * method, around a summary of the seller, product and price. The component holds no state of its
 * own: edits go to the parent through callbacks and come back as props. The payment method is
 * picked on another screen, which answers through a callback. The continue button checks the
 * fields and then hands over to the parent, which does the saving and decides what comes next.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, InputTitle, KeyboardAvoidingContent, Row, Text } from '@/components/DesignKit';
import { ReceiptNote, ReceiptProductBlock, ReceiptSellerRow } from '@/components/order/receiptParts';
import type { InvoicePaymentMethod } from '@/models/InvoiceDetail';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { isValidPhone } from '@/utils/functional/phoneNumbers';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { OrderPage } from '../OrderPage';

import { AmountRow, type FeeLine } from './AmountRow';
import { priceBoxLinesOf } from './amounts';
import { DottedLine } from './DottedLine';
import type { ReceiptRecords } from './receiptRecords';

const PHONE_TITLE = 'Số điện thoại người nhận';

interface BuyerReceiptFormProps extends ReceiptRecords {
  price?: number | null;
  paymentMethods?: InvoicePaymentMethod[] | null;
  /**
   * While this is undefined the continue button is disabled, so `proceed` can rely on a method
   * having been chosen.
   */
  methodSelected?: InvoicePaymentMethod;
  /**
   * Locks the inputs and the method choice, and is passed on to the continue button.
   */
  loading: boolean;
  onNameChange: (text: string) => void;
  onAddressChange: (text: string) => void;
  /** Lets the buyer type the phone number. */
  onPhoneChange?: (text: string) => void;
  onPaymentMethodChange: (method: InvoicePaymentMethod) => void;
  onContinuePress: () => void;
  onBack: () => void;
}

export function BuyerReceiptForm({
  buyer = {},
  product,
  seller,
  price,
  paymentMethods,
  methodSelected,
  loading,
  onNameChange,
  onAddressChange,
  onPhoneChange,
  onPaymentMethodChange,
  onContinuePress,
  onBack,
}: BuyerReceiptFormProps) {
  const { fullname, address, phoneNumber } = buyer;
  // The prompt shows only while no method is chosen. A chosen method's name may be missing, which
  // is why the accessibility label falls back to an empty string.
  const methodName = methodSelected ? methodSelected.name : 'Bấm để chọn';

  // Does nothing until the payment methods are known. The picker needs just their types, and
  // `flatMap` with an empty array drops entries that are missing or have no type: `[{ type:
  // 'PAY_ALL' }, null, {}]` becomes `['PAY_ALL']`.
  const chooseMethod = () =>
    paymentMethods &&
    NavigationServices.navigate('PaymentMethod', {
      arrayType: paymentMethods.flatMap(method => method?.type ?? []),
      typeChoose: methodSelected?.type,
      // The picker answers with a type alone, so the whole method is looked up again for the
      // parent. An empty answer or a type not in the list keeps the current choice, and if two
      // methods shared a type the first would win.
      onCallBack(type) {
        const chosen = type && paymentMethods.find(method => method?.type === type);
        if (chosen) {
          onPaymentMethodChange(chosen);
        }
      },
    });

  // Reports only the first problem, in the order the fields appear on screen, so one press shows
  // one toast. The empty check on the phone comes before the format check, so `isValidPhone` gets
  // a number with at least one character.
  function proceed() {
    if (!fullname) {
      showToastEx('Vui lòng điền tên người nhận hàng');
    } else if (!address) {
      showToastEx('Vui lòng điền địa chỉ nhận hàng');
    } else if (!phoneNumber) {
      showToastEx('Vui lòng nhập vào số điện thoại người nhận.');
    } else if (onPhoneChange && !isValidPhone(phoneNumber)) {
      // Reached only when the number can be typed here. A read-only number is not checked for its
      // format, as the buyer could not correct it on this form.
      showToastEx('Số điện thoại chưa đúng định dạng.');
    } else {
      // By now the name, address and phone are not empty, which the parent relies on when it
      // builds its request.
      onContinuePress();
    }
  }

  // The phone is an input only when `onPhoneChange` is given, and then all but the digits are
  // stripped before the text reaches the parent: '090-123 4567' becomes '0901234567'. The footer
  // sits outside the scroll view, so the payment method and the button stay in view while the
  // fields scroll.
  return (
    <OrderPage title="Thông tin người mua" onBack={onBack}>
      <KeyboardAvoidingContent>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          {/* Locked while saving, or the confirmation could show other values than those that were stored. */}
          <InputTitle
            title="Họ và tên người nhận"
            placeholder="Nhập vào tên người nhận"
            autoCapitalize="words"
            editable={!loading}
            value={fullname ?? ''}
            onChangeText={onNameChange}
          />
          <InputTitle
            accessibilityLabel="Địa chỉ nhận hàng"
            placeholder="Số nhà, đường, phường, quận/huyện"
            multiline
            editable={!loading}
            style={styles.address}
            value={address ?? ''}
            onChangeText={onAddressChange}
          />
          {onPhoneChange ? (
            <InputTitle
              title={PHONE_TITLE}
              keyboardType="number-pad"
              editable={!loading}
              value={phoneNumber ?? ''}
              onChangeText={text => onPhoneChange(text.replace(/\D/g, ''))}
            />
          ) : (
            <View style={styles.phoneField}>
              <Text style={styles.label}>{PHONE_TITLE}</Text>
              <Text style={styles.phone}> {phoneNumber}</Text>
            </View>
          )}
          <ReceiptSellerRow name={seller?.fullname} avatar={seller?.avatar} />
          <ReceiptProductBlock {...product} />
          <ReceiptPriceBox lines={priceBoxLinesOf(methodSelected, price)} />
          <ReceiptNote>Người bán sẽ giao hàng đến địa chỉ biên nhận.</ReceiptNote>
        </ScrollView>
        <View style={styles.footer}>
          <Row style={styles.method}>
            <Icon icon={iconsPNG.payment_wallet} />
            <Text style={styles.methodLabel}>Hình thức thanh toán</Text>
            <TouchableDebounce
              accessibilityLabel={`Hình thức thanh toán: ${methodName ?? ''}`}
              disabled={loading}
              hitSlop={HitSlop}
              style={styles.choice}
              onPress={chooseMethod}
            >
              <View style={[styles.pill, methodSelected && styles.chosenPill]}>
                <Text numberOfLines={1} style={styles.pillText}>
                  {methodName}
                </Text>
              </View>
              <Icon icon="chevron_right" />
            </TouchableDebounce>
          </Row>
          <Button title="Tiếp tục" disabled={!methodSelected} loading={loading} onPress={proceed} />
        </View>
      </KeyboardAvoidingContent>
    </OrderPage>
  );
}

/**
 * A separator goes before each line but the first, so three lines get two separators. The index
 * serves as key because a `FeeLine` has no id and its name may be missing.
 */
function ReceiptPriceBox({ lines }: { lines: FeeLine[] }) {
  return (
    <View style={styles.priceBox}>
      {lines.map((line, index) => (
        <Fragment key={index}>
          {index > 0 && <DottedLine />}
          <AmountRow {...line} />
        </Fragment>
      ))}
    </View>
  );
}

/**
 * `choice` is capped at 65% of the row and `pill` may shrink within it, so a long method name is
 * cut to one line and the label beside it keeps some room.
 */
const styles = StyleSheet.create({
  content: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  address: { height: AppSpaces.S80 },
  phoneField: { gap: AppSpaces.S4 },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  phone: { fontStyle: 'italic', fontWeight: '600' },
  priceBox: {
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S4,
  },
  footer: {
    backgroundColor: AppColors.white,
    boxShadow: '0 -6px 8px -4px rgba(0, 0, 0, 0.1)',
    gap: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  method: { gap: AppSpaces.S8 },
  methodLabel: { flex: 1, fontSize: FSize.S12, fontWeight: '600' },
  choice: { alignItems: 'center', flexDirection: 'row', maxWidth: '65%' },
  pill: { borderRadius: AppSpaces.S16, flexShrink: 1, paddingHorizontal: AppSpaces.S12, paddingVertical: AppSpaces.S6 },
  chosenPill: { backgroundColor: AppColors.secondary_yellow },
  pillText: { fontSize: FSize.S12, fontWeight: '600' },
});
