import { type ColorValue, StyleSheet, View } from 'react-native';

import { Row } from '@/components/layout/Row';
import { Icon } from '@/components/media/Icon';
import { Thumbnail } from '@/components/media/Thumbnail';
import { Avatar } from '@/components/people/Avatar';
import { TagChip } from '@/components/product/TagChip';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyNoVNDHaveSpace } from '@/utils/formatting';

export interface ReceiptProductInfo {
  productName?: string;
  categoryName?: string;
  conditionName?: string;
  thumbnail?: string;
}

interface ReceiptProductBlockProps extends ReceiptProductInfo {
  title?: string;
  /** The thumbnail's size. */
  width?: number;
  height?: number;
  nameLines?: number;
  highlight?: boolean;
}

export function ReceiptProductBlock({
  title = 'Thông tin mặt hàng',
  thumbnail,
  productName,
  categoryName,
  conditionName,
  width = AppSpaces.S64,
  height = AppSpaces.S80,
  nameLines,
  highlight,
}: ReceiptProductBlockProps) {
  return (
    <View style={styles.product}>
      <Text style={styles.label}>{title}</Text>
      <Row style={styles.productRow}>
        <Thumbnail source={{ uri: thumbnail }} width={width} height={height} />
        <View style={styles.fill}>
          <Text numberOfLines={nameLines} style={styles.productName}>
            {productName}
          </Text>
          <Row style={styles.chips}>
            <TagChip title={categoryName} highlight={highlight} />
            <TagChip title={conditionName} highlight={highlight} />
          </Row>
        </View>
      </Row>
    </View>
  );
}

const BILLION = 1_000_000_000;

/** The sum to pay, on one line however large it is. */
export function ReceiptAmount({ amount, color = AppColors.black }: { amount: number; color?: ColorValue }) {
  return (
    <Text
      adjustsFontSizeToFit
      numberOfLines={1}
      style={[styles.amount, amount >= BILLION && styles.longAmount, { color }]}
    >
      <Text style={[styles.currency, { color }]}>đ </Text>
      {formatMoneyNoVNDHaveSpace(amount)}
    </Text>
  );
}

export function ReceiptSellerRow({ name, avatar }: { name?: string; avatar?: string }) {
  return (
    <Row style={styles.seller}>
      <Text style={[styles.label, styles.sellerLabel]}>Người bán</Text>
      <Avatar source={{ uri: avatar }} size={AppSpaces.S32} />
      <Text numberOfLines={1} style={styles.sellerName}>
        {name}
      </Text>
    </Row>
  );
}

export function ReceiptNote({ children }: { children: string }) {
  return (
    <Row style={styles.note}>
      <Icon icon="ico_24_alerts_error" color={AppColors.tertiary_grey} size={AppSpaces.S20} />
      <Text style={[styles.label, styles.fill]}>{children}</Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  product: { gap: AppSpaces.S8 },
  productRow: { gap: AppSpaces.S12 },
  productName: { fontWeight: '700' },
  chips: { flexWrap: 'wrap' },
  amount: { flexShrink: 1, fontSize: FSize.S32, fontWeight: '700', lineHeight: 44 },
  longAmount: { fontSize: FSize.S24 },
  currency: { fontSize: FSize.S20, fontWeight: '700', lineHeight: 44 },
  seller: {
    borderBottomWidth: 1,
    borderColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    gap: AppSpaces.S8,
    paddingVertical: AppSpaces.S12,
  },
  sellerLabel: { flexGrow: 1, flexShrink: 0 },
  sellerName: { flexShrink: 1, fontWeight: '600' },
  note: { gap: AppSpaces.S8 },
});
