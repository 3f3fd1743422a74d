import { type ImageRequireSource, StyleSheet, View } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';
import { iconsPNG } from '@/assets/iconsPNG';
import { Avatar, Icon, Row, SeparatorLine, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import type { BidOfferMessageDetail, CHAT_BUYER_OFFER_BID_MESSAGE_STATUS } from '@/models/chat/cardDetails';
import { acceptOfferBidService, rejectOfferBidService } from '@/services/chat/chatServices';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatFullPrice } from '@/utils/formatting';

import { AnswerButtons } from './AnswerButtons';
import { CardPrice } from './CardPrice';
import { CardShadowMessage } from './CardShadowMessage';
import { StatusStrip, type StatusStripLook } from './StatusStrip';

type Side = 'buyer' | 'seller';
type Stage = 'waiting' | 'toAnswer' | 'accepted' | 'rejected';
type Meaning = [proposer: Side, viewer: Side, stage: Stage];

const meanings: Record<CHAT_BUYER_OFFER_BID_MESSAGE_STATUS, Meaning> = {
  BUYER_OFFER_BID_AND_WAIT_SELLER_RESPONSE: ['buyer', 'buyer', 'waiting'],
  BUYER_RECEIVED_ACCEPT_OFFER_BID_ACTION: ['buyer', 'buyer', 'accepted'],
  BUYER_RECEIVED_REJECT_OFFER_BID_ACTION: ['buyer', 'buyer', 'rejected'],
  SELLER_GET_AN_OFFER_BID: ['buyer', 'seller', 'toAnswer'],
  SELLER_APPROVED_AN_OFFER_BID: ['buyer', 'seller', 'accepted'],
  SELLER_REJECTED_AN_OFFER_BID: ['buyer', 'seller', 'rejected'],
  SELLER_SENDING_OFFER_BID_ACTION: ['seller', 'seller', 'waiting'],
  SELLER_RECEIVED_ACCEPT_OFFER_BID_ACTION: ['seller', 'seller', 'accepted'],
  SELLER_RECEIVED_REJECT_OFFER_BID_ACTION: ['seller', 'seller', 'rejected'],
  BUYER_RECEIVED_OFFER_BID_ACTION: ['seller', 'buyer', 'toAnswer'],
  BUYER_APPROVED_AN_OFFER_BID: ['seller', 'buyer', 'accepted'],
  BUYER_REJECTED_AN_OFFER_BID: ['seller', 'buyer', 'rejected'],
};
const unknownMeaning: Meaning = ['buyer', 'seller', 'waiting'];

const outcomeTags: Partial<Record<Stage, ImageRequireSource>> = {
  accepted: IconsAsset.priceTagAccepted(),
  rejected: iconsPNG.priceTagRejected,
};

const { colors } = AppTheme;
const strips: Record<Exclude<Stage, 'toAnswer'>, StatusStripLook> = {
  waiting: { fill: colors.primary_background, textStyle: { fontSize: FSize.S12, fontStyle: 'italic' } },
  accepted: { fill: colors.green1, isMarkdown: true, textStyle: { color: AppColors.white, fontSize: FSize.S12 } },
  rejected: { isMarkdown: true, textStyle: { color: AppColors.error, fontSize: FSize.S12 } },
};

/** A price that the buyer or the seller proposes to the other. */
export function BidOfferMessage({ message }: MessageProps<BidOfferMessageDetail>) {
  const { status, statusName, fullname, avatar, amount } = message.detail ?? {};
  const [proposer, viewer, stage] = (status && meanings[status]) || unknownMeaning;
  const isBuyersPrice = proposer === 'buyer';
  const answer = { chatMessageId: Number(message.id), autoReduce: isBuyersPrice };

  return (
    <CardShadowMessage>
      <View style={styles.body}>
        {proposer === viewer ? (
          <Markdown styles={{ text: styles.ownHeadline }}>{fullname}</Markdown>
        ) : (
          <Row style={styles.row}>
            <Avatar source={{ uri: avatar }} />
            <Markdown styles={{ text: styles.headline }}>{fullname}</Markdown>
          </Row>
        )}
        <SeparatorLine color={colors.tertiary_light} />
        {status ? (
          <Row style={styles.priceRow}>
            <Icon icon={(isBuyersPrice && outcomeTags[stage]) || iconsPNG.priceTagRequest} color={null} />
            <Text style={styles.label}>{isBuyersPrice ? 'Giá mua' : 'Giá bán'}</Text>
            <CardPrice style={styles.amount}>{formatFullPrice(amount)}</CardPrice>
          </Row>
        ) : (
          <Text style={styles.bareAmount}>{formatFullPrice(amount)}</Text>
        )}
      </View>
      {stage === 'toAnswer' ? (
        <AnswerButtons
          cardId={message.id}
          barColor={colors.primary_background}
          showsErrorMessage
          onAccept={() => acceptOfferBidService(answer)}
          onReject={() => rejectOfferBidService(answer)}
        />
      ) : (
        !!status && <StatusStrip text={statusName} {...strips[stage]} />
      )}
    </CardShadowMessage>
  );
}

const styles = StyleSheet.create({
  body: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
  row: { gap: AppSpaces.S8 },
  // A long price moves under its label rather than lose digits.
  priceRow: { gap: AppSpaces.S8, flexWrap: 'wrap' },
  ownHeadline: { fontSize: FSize.S12, textAlign: 'center' },
  headline: { flex: 1 },
  label: { color: colors.secondary, fontWeight: '600' },
  amount: { marginLeft: 'auto' },
  bareAmount: { color: colors.secondary, fontSize: FSize.S24, textAlign: 'center' },
});
