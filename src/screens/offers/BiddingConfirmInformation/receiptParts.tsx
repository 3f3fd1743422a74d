/*
 * Draws the purchase part of the delivery screen in two styles: `PaymentCard` as a slip of paper
 * with a torn lower edge, `PurchaseSummary` as a flat block. Both show the item through
 * `BoughtItem`. Both treat a missing or zero price as not yet known and show `PRICE_PENDING`
 * instead of an amount.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';

import { Row, Text } from '@/components/DesignKit';
import { ReceiptAmount, ReceiptNote, ReceiptProductBlock } from '@/components/order/receiptParts';
import type { ReceiptInfo } from '@/models/ReceiptInfo';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

type Props = { receiptInfo: ReceiptInfo };

const PRICE_PENDING = 'Giá mua sẽ được cập nhật khi bạn thắng.';
/**
 * A tooth is 2 units wide, so 28 of them make the path and the `viewBox` 56 units wide. Both are
 * derived from this number and change together.
 */
const TEETH = 28;
/**
 * Each repeat goes one unit down and back up, so the teeth end at x = 2, 4 and so on up to 56. `z`
 * closes the shape along the top, leaving the teeth pointing down.
 */
const TORN_EDGE = `M0 0${'l1 1l1 -1'.repeat(TEETH)}z`;

function BoughtItem({ receiptInfo, side }: Props & { side: number }) {
  const { thumbImage, productName, categoryName, conditionName } = receiptInfo;
  // The block calls the image `thumbnail`, the receipt `thumbImage`.
  const product = { thumbnail: thumbImage, productName, categoryName, conditionName };
  return <ReceiptProductBlock {...product} title="Mặt hàng mua" width={side} height={side} nameLines={1} />;
}

/** The price and the item, as a paper receipt on the brand yellow. */
export function PaymentCard({ receiptInfo }: Props) {
  // `preserveAspectRatio="none"` stretches the teeth to the paper's width, so a wider screen gets
  // wider teeth, not more of them.
  return (
    <View style={styles.backdrop}>
      <View style={styles.paper}>
        {receiptInfo.price ? (
          <View style={styles.centered}>
            <Text style={styles.label}>Tiền thanh toán</Text>
            <ReceiptAmount amount={receiptInfo.price} color={AppColors.primary_green} />
          </View>
        ) : (
          <Text style={styles.pending}>{PRICE_PENDING}</Text>
        )}
        <Svg height={2} width="100%">
          <Line x1={0} x2="100%" y1={1} y2={1} stroke={AppColors.tertiary_grey_2} strokeDasharray="4 4" />
        </Svg>
        <BoughtItem receiptInfo={receiptInfo} side={AppSpaces.S54} />
      </View>
      <Svg height={AppSpaces.S8} width="100%" preserveAspectRatio="none" viewBox={`0 0 ${TEETH * 2} 1`}>
        <Path d={TORN_EDGE} fill={AppColors.white} />
      </Svg>
    </View>
  );
}

/** What the buyer is about to commit to, under the editable fields. */
export function PurchaseSummary({ receiptInfo }: Props) {
  return (
    <>
      <BoughtItem receiptInfo={receiptInfo} side={AppSpaces.S64} />
      <Row justifyContent={receiptInfo.price ? 'space-between' : 'center'} style={styles.priceBox}>
        {receiptInfo.price ? (
          <>
            <Text>Giá đặt mua</Text>
            <Text style={styles.price}>{formatMoneyVND(receiptInfo.price)}</Text>
          </>
        ) : (
          <Text style={styles.pending}>{PRICE_PENDING}</Text>
        )}
      </Row>
      <ReceiptNote>Hàng sẽ giao đến địa chỉ trong biên nhận.</ReceiptNote>
    </>
  );
}

/**
 * `as const` keeps the weight a literal, as the text style type demands. `pending` sets its own
 * weight after the spread, so '600' wins there.
 */
const green = { color: AppColors.primary_green, fontWeight: '700' } as const;

const styles = StyleSheet.create({
  centered: { alignItems: 'center' },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  backdrop: { backgroundColor: AppColors.primary_yellow, padding: AppSpaces.S16, paddingTop: AppSpaces.S4 },
  paper: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S16,
    borderTopRightRadius: AppSpaces.S16,
    gap: AppSpaces.S16,
    // Overlaps the torn edge, so that no hairline shows between them.
    marginBottom: -StyleSheet.hairlineWidth,
    padding: AppSpaces.S16,
  },
  pending: { ...green, flexShrink: 1, fontWeight: '600', textAlign: 'center' },
  priceBox: { backgroundColor: AppColors.secondary_green, borderRadius: AppSpaces.S8, padding: AppSpaces.S16 },
  price: { ...green, fontSize: FSize.S18 },
});
