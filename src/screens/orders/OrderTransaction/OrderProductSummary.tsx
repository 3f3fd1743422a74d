import { StyleSheet, View } from 'react-native';

import { Button, Row, Text, Thumbnail } from '@/components/DesignKit';
import type { OrderInfo } from '@/models/OrderInfo';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

interface OrderProductSummaryProps {
  invoice: OrderInfo['invoice'];
  onReceiptPress: () => void;
}

export function OrderProductSummary({ invoice, onReceiptPress }: OrderProductSummaryProps) {
  const { productThumb, price, productName } = invoice ?? {};
  return (
    <Row style={styles.summary}>
      <Thumbnail source={productThumb} width={AppSpaces.S64} height={AppSpaces.S64} />
      <View style={styles.texts}>
        {!!price && <Text style={styles.price}>{formatFullPrice(price)}</Text>}
        {!!productName && <Text numberOfLines={2}>{productName}</Text>}
      </View>
      <Button title="Biên nhận" height="32" type="outline" onPress={onReceiptPress} />
    </Row>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: AppSpaces.S12, padding: AppSpaces.S16 },
  texts: { flex: 1, gap: AppSpaces.S4 },
  price: { fontSize: FSize.S16, fontWeight: '700' },
});
