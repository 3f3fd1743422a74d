import { StyleSheet, View } from 'react-native';

import { Button, Icon, Row, SeparatorLine, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import type { OfferMessageDetail, OfferStatus } from '@/models/chat/cardDetails';
import { acceptOfferService, rejectOfferService } from '@/services/chat/chatServices';
import { AppColors } from '@/theme/colors';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

import { AnswerButtons } from './AnswerButtons';
import { CardShadowMessage } from './CardShadowMessage';
import { openReceipt } from './openReceipt';
import { StatusStrip } from './StatusStrip';

interface Look {
  isBuyersCopy?: boolean;
  /** Only an answered offer has one. */
  tint?: string;
  color: string;
  line: string;
  /** Without it the receipt isn't offered. */
  receiptColor?: string;
}

const { white, tertiary_grey_3: grey, primary_green: green } = AppColors;
const unknown: Look = { color: green, line: white, receiptColor: white };
const accepted: Look = { ...unknown, tint: AppColors.secondary_green };
const rejected: Look = { tint: AppColors.secondary_pink, color: AppColors.primary_pink, line: white };

const looks: Record<OfferStatus, Look> = {
  WAIT_SELLER_RESPONSE: { isBuyersCopy: true, color: green, line: grey, receiptColor: grey },
  // The seller sees the buyer's address only after accepting.
  ACCEPT_REJECT_BUTTON: { color: green, line: grey },
  ACCEPTED_OFFER: accepted,
  YOUR_OFFER_WAS_ACCEPTED: { ...accepted, isBuyersCopy: true },
  REJECTED_OFFER: rejected,
  YOUR_OFFER_WAS_REJECTED: { ...rejected, isBuyersCopy: true },
};

/** A buyer's price offer. */
export function OfferItemMessage({ message }: MessageProps<OfferMessageDetail>) {
  const { status, statusName, fullname, amount, invoice } = message.detail ?? {};
  const { isBuyersCopy, tint, color, line, receiptColor } = (status && looks[status]) || unknown;
  const price = formatFullPrice(amount);
  const priceSize = { fontSize: priceFontSize(price, FSize.S24, FSize.S20) };
  const answer = { chatMessageId: Number(message.id) };

  return (
    <CardShadowMessage tint={tint}>
      <View style={styles.body}>
        <Markdown styles={{ text: [styles.headline, isBuyersCopy && styles.centered] }}>{fullname}</Markdown>
        <Row justifyContent="center" style={styles.price}>
          {!!status && <Icon icon="local_offer" color={color} />}
          <Text style={[styles.amount, priceSize, !!status && [styles.bold, { color }]]}>{price}</Text>
        </Row>
        {!!invoice && !!receiptColor && (
          <Button
            title="Xem biên nhận"
            iconName="receipt_long"
            buttonColor={receiptColor}
            onPress={() => openReceipt(invoice)}
          />
        )}
      </View>
      <SeparatorLine color={line} />
      {status === 'ACCEPT_REJECT_BUTTON' ? (
        <View style={styles.body}>
          <AnswerButtons
            cardId={message.id}
            acceptTitle="Đồng ý bán"
            onAccept={() => acceptOfferService(answer)}
            onReject={() => rejectOfferService(answer)}
          />
          <Text style={styles.deadline}>Tự động từ chối sau 24 giờ.</Text>
        </View>
      ) : (
        !!status && <StatusStrip text={statusName} isMarkdown={!!tint} textStyle={tint ? { color } : styles.waiting} />
      )}
    </CardShadowMessage>
  );
}

const styles = StyleSheet.create({
  body: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  headline: { fontSize: FSize.S12 },
  centered: { textAlign: 'center' },
  price: { gap: AppSpaces.S8 },
  amount: { flexShrink: 1 },
  bold: { fontWeight: '700' },
  deadline: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  waiting: { color: AppColors.tertiary_grey, fontStyle: 'italic', fontWeight: '700' },
});
