import { StyleSheet, Text as Span, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Button, Icon, Row, SeparatorLine, Text, Thumbnail } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import type { InvoiceMessageDetail } from '@/models/chat/cardDetails';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatMoneyVND } from '@/utils/formatting';

import { useChat } from '../../ChatContext';

import { CardPrice } from './CardPrice';
import { CardShadowMessage } from './CardShadowMessage';
import { openReceipt } from './openReceipt';

/** Says that the buyer has sent a receipt, or has paid. */
export function InvoiceMessage({ message }: MessageProps<InvoiceMessageDetail>) {
  const { detail } = message;
  return (
    <CardShadowMessage contentStyle={styles.card}>
      {!!detail && <InvoiceMessageHeader detail={detail} />}
      <SeparatorLine style={styles.divider} />
      {!!detail && <InvoiceMessageProduct detail={detail} />}
    </CardShadowMessage>
  );
}

function InvoiceMessageHeader({ detail }: { detail: InvoiceMessageDetail }) {
  const { selfInfo } = useChat();
  const { sellerId, sellerName, buyerName, paid } = detail;
  return (
    <Row style={styles.header}>
      <Icon icon={iconsPNG.ico_24_payment_receipt} />
      {String(sellerId) === String(selfInfo.id) ? (
        <Text style={styles.fill}>
          <Span style={styles.bold}>{buyerName}</Span>{' '}
          {paid ? 'đã hoàn tất thanh toán cho mặt hàng của bạn' : 'đã gửi biên nhận mặt hàng đến cho bạn'}
        </Text>
      ) : (
        <Text style={styles.fill}>
          {paid ? 'Bạn đã hoàn tất thanh toán mặt hàng' : 'Bạn đã gửi biên nhận mặt hàng đến'}{' '}
          <Span style={styles.bold}>
            {sellerName}
            {!!paid && '.'}
          </Span>
        </Text>
      )}
    </Row>
  );
}

function InvoiceMessageProduct({ detail }: { detail: InvoiceMessageDetail }) {
  const { productThumb, productName, price, categoryName, conditionName } = detail;
  return (
    <View style={styles.product}>
      <Row alignItems="flex-start" style={styles.item}>
        <Thumbnail source={{ uri: productThumb }} width={80} height={100} borderRadius={AppSpaces.S16} />
        <View style={styles.fill}>
          <CardPrice>{formatMoneyVND(price ?? 0)}</CardPrice>
          <Text style={styles.name}>{productName}</Text>
          <Row style={styles.chips}>
            {[categoryName, conditionName].filter(Boolean).map(chip => (
              <Text key={chip} style={styles.chip}>
                {chip}
              </Text>
            ))}
          </Row>
        </View>
      </Row>
      <Button
        title="Xem chi tiết"
        height={40}
        buttonColor={AppColors.black}
        titleStyle={styles.buttonTitle}
        onPress={() => openReceipt(detail)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: AppSpaces.S16 },
  divider: { marginVertical: AppSpaces.S16 },
  header: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  fill: { flex: 1 },
  bold: { fontWeight: '700' },
  product: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  item: { gap: AppSpaces.S16 },
  name: { color: AppColors.tertiary_grey, marginVertical: AppSpaces.S8 },
  chips: { flexWrap: 'wrap', gap: AppSpaces.S8 },
  chip: {
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    fontSize: FSize.S12,
    paddingHorizontal: AppSpaces.S8,
    paddingVertical: AppSpaces.S4,
  },
  buttonTitle: { color: AppColors.white },
});
