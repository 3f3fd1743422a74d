/*
 * Shows an order's product as a picture, price and name beside a receipt button, whose press goes
 * to the parent. Without an invoice the row still renders, with the texts left out.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Row, Text, Thumbnail } from '@/components/DesignKit';
import type { OrderInfo } from '@/models/OrderInfo';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

interface OrderProductSummaryProps {
  invoice: OrderInfo['invoice'];
  onReceiptPress: () => void;
}

export function OrderProductSummary({ invoice, onReceiptPress }: OrderProductSummaryProps) {
  const { productThumb, productName } = invoice ?? {};
  // A falsy price passes through unformatted, so the render below tests it with a double negation:
  // a bare 0 would otherwise be rendered outside a Text, which React Native rejects.
  const price = invoice?.price && formatFullPrice(invoice.price);
  return (
    <Row style={styles.summary}>
      <Thumbnail source={productThumb} width={AppSpaces.S64} height={AppSpaces.S64} />
      <View style={styles.texts}>
        {!!price && (
          <Text style={[styles.price, { fontSize: priceFontSize(price, FSize.S16, FSize.S12) }]}>{price}</Text>
        )}
        {!!productName && <Text numberOfLines={2}>{productName}</Text>}
      </View>
      <Button title="Biên nhận" height="32" type="outline" onPress={onReceiptPress} />
    </Row>
  );
}

/**
 * The texts' flex of 1 gives them the width that the thumbnail and button leave over.
 */
const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: AppSpaces.S8, padding: AppSpaces.S16 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  price: { fontWeight: '700' },
});
