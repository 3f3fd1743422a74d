/*
 * Shows a receipt: amounts and product on a yellow card, then the receiver, the seller and the
 * payment hints below. The selected payment method drives much of it, deciding the headline, the
 * lines of the detail sheet, the stamp and the banner. The same view serves for confirming a
 * payment and, with `viewOnly`, for reading a receipt, which has another title and neither terms
 * nor pay button. The detail sheet is rendered along with the page and opened through a ref from
 * the icon beside the headline amount.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { ImagesAsset } from '@/assets/ImagesAsset';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, Row, Text } from '@/components/DesignKit';
import { ReceiptAmount, ReceiptProductBlock, ReceiptSellerRow } from '@/components/order/receiptParts';
import type { BottomSheetRef } from '@/components/sheets/BottomSheet';
import type { InvoicePaymentMethod } from '@/models/InvoiceDetail';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

import { OrderNotice } from '../OrderNotice';
import { OrderPage } from '../OrderPage';

import { feeLinesOf, headlineOf } from './amounts';
import { DottedLine } from './DottedLine';
import { PaymentDetailSheet } from './PaymentDetailSheet';
import { PaymentTermsLine, SafePaymentBanner } from './paymentRules';
import type { ReceiptBuyerInfo, ReceiptRecords } from './receiptRecords';

export const RECEIPT_TITLE = 'Thông tin biên nhận';

interface InvoicePreviewProps extends ReceiptRecords {
  methodSelected?: InvoicePaymentMethod;
  viewOnly?: boolean;
  notice?: string;
  onBack: () => void;
  /**
   * Matters only where the pay button is shown, so a `viewOnly` caller can leave it out.
   */
  onPayPress?: () => void;
}

/** The receipt of a purchase and, unless `viewOnly`, the button that pays it. */
export function InvoicePreview({
  methodSelected,
  product,
  seller,
  buyer,
  viewOnly,
  notice,
  onBack,
  onPayPress,
}: InvoicePreviewProps) {
  // Null until the sheet has mounted, hence the optional call where the details are opened.
  const detailSheet = useRef<BottomSheetRef>(null);
  // The pay button sits outside the scroll view and stays visible however long the receipt is. The
  // banner is tied to the 'PAY_ALL' type, so it is absent for other types and while no method is
  // selected.
  return (
    <OrderPage title={viewOnly ? RECEIPT_TITLE : 'Xác nhận thông tin'} onBack={onBack}>
      <ScrollView>
        <View style={styles.card}>
          <View style={styles.cardContent}>
            <Amounts method={methodSelected} onDetailsPress={() => detailSheet.current?.open()} />
            <View style={styles.product}>
              <ReceiptProductBlock {...product} title="Đặt mua hàng" highlight />
            </View>
          </View>
          <Image source={iconsPNG.border_rating} resizeMode="stretch" tintColor={AppColors.white} style={styles.edge} />
        </View>
        <View style={styles.below}>
          {notice && <OrderNotice text={notice} />}
          <Receiver buyer={buyer} status={methodSelected?.status} />
          <ReceiptSellerRow name={seller?.fullname} avatar={seller?.avatar} />
          {methodSelected?.type === 'PAY_ALL' && <SafePaymentBanner />}
          {!viewOnly && <PaymentTermsLine />}
        </View>
      </ScrollView>
      {!viewOnly && (
        <Button
          title="Thanh toán"
          buttonColor={AppColors.black}
          buttonStyle={styles.pay}
          titleStyle={styles.payTitle}
          onPress={onPayPress}
        />
      )}
      <PaymentDetailSheet ref={detailSheet} lines={feeLinesOf(methodSelected)} />
    </OrderPage>
  );
}

/**
 * Takes the first entry of `headlineOf` as the headline and gives a second one, if there is any, a
 * row of its own. An undefined amount leaves an empty view in its place, because `space-between`
 * would otherwise move the lone details button to the left edge. A null amount is shown as 0.
 */
function Amounts({ method, onDetailsPress }: { method?: InvoicePaymentMethod; onDetailsPress: () => void }) {
  const [{ title, amount }, rest] = headlineOf(method);
  // One element can be placed several times, since React elements are plain descriptions. Each
  // optional row brings its own separator after it, so a row that is left out leaves no double
  // line behind.
  const dots = <DottedLine color={AppColors.black_04} />;
  return (
    <>
      <View>
        <Text style={styles.medium}>{title}</Text>
        <Row justifyContent="space-between" style={styles.row}>
          {amount === undefined ? <View /> : <ReceiptAmount amount={amount ?? 0} />}
          <TouchableDebounce accessibilityLabel="Chi tiết thanh toán" hitSlop={HitSlop} onPress={onDetailsPress}>
            <Icon icon={iconsPNG.icError} color={AppColors.black} />
          </TouchableDebounce>
        </Row>
      </View>
      {dots}
      {rest && (
        <>
          <Row justifyContent="space-between" style={styles.row}>
            <Text style={styles.medium}>{rest.title}</Text>
            <Text style={styles.bold}>{formatFullPrice(rest.amount)}</Text>
          </Row>
          {dots}
        </>
      )}
      {method && (
        <>
          <Row justifyContent="space-between" style={styles.row}>
            <Text style={styles.medium}>Hình thức thanh toán</Text>
            <View style={styles.pill}>
              <Text style={styles.pillText}>{method.name}</Text>
            </View>
          </Row>
          {dots}
        </>
      )}
    </>
  );
}

/**
 * Lists the receiver's details and stamps them once the payment method has a status. 'DEPOSITED'
 * gets the deposit stamp and any other non-empty status the paid one, so a further status that
 * means something else needs its own case here. The stamp's label follows the same test, which
 * keeps what a screen reader says in line with the picture.
 */
function Receiver({ buyer, status }: { buyer?: ReceiptBuyerInfo; status: InvoicePaymentMethod['status'] }) {
  const isDeposited = status === 'DEPOSITED';
  // The labels double as React keys and so must stay distinct. `as const` types each entry as a
  // label and value pair; a plain array type would let the label be undefined too.
  const fields = [
    ['Họ và tên người nhận', buyer?.fullname],
    ['Địa chỉ nhận hàng', buyer?.address],
    ['Số điện thoại người nhận', buyer?.phoneNumber],
  ] as const;
  return (
    <Row alignItems="flex-start" style={styles.row}>
      <View style={styles.fields}>
        {fields.map(([label, value]) => (
          <View key={label}>
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
      {!!status && (
        <Image
          accessible
          accessibilityLabel={isDeposited ? 'Đã đặt cọc' : 'Đã thanh toán'}
          source={isDeposited ? ImagesAsset.deposit_5_stamp : ImagesAsset.pay_all_stamp}
          style={styles.stamp}
        />
      )}
    </Row>
  );
}

/**
 * `fields` takes the width that the fixed-size stamp leaves, so a long address wraps beside the
 * stamp instead of running under it. `medium` may shrink for a like reason: a long title gives way
 * to the amount or pill in its row.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: AppColors.primary_yellow },
  cardContent: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  row: { gap: AppSpaces.S8 },
  medium: { flexShrink: 1, fontWeight: '500' },
  bold: { fontWeight: '700' },
  pill: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    maxWidth: '65%',
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S6,
  },
  pillText: { fontSize: FSize.S12, fontWeight: '600' },
  product: { backgroundColor: AppColors.white, borderRadius: AppSpaces.S12, padding: AppSpaces.S12 },
  // Overlaps the white below, so that no hairline shows between them.
  edge: { height: AppSpaces.S12, marginBottom: -1, width: '100%' },
  below: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  fields: { flex: 1, gap: AppSpaces.S12 },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  value: { fontWeight: '600', marginTop: AppSpaces.S2 },
  stamp: { height: AppSpaces.S100, width: AppSpaces.S100 },
  pay: { marginHorizontal: AppSpaces.S16, marginVertical: AppSpaces.S12 },
  payTitle: { color: AppColors.white },
});
