import { StyleSheet, View } from 'react-native';

import { Icon, Row, SeparatorLine, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import type { PhoneSharingDetail, PhoneSharingStatus } from '@/models/chat/cardDetails';
import { acceptPhoneSharingService, rejectPhoneSharingService } from '@/services/chat/chatServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatNumberPhone } from '@/utils/formatting';

import { AnswerButtons } from './AnswerButtons';
import { CardShadowMessage } from './CardShadowMessage';
import { StatusStrip } from './StatusStrip';

const stages: Partial<Record<PhoneSharingStatus, 'waiting' | 'toAnswer' | 'rejected'>> = {
  WAIT_FOR_RESPONSE: 'waiting',
  ANSWER_PHONE_SHARING_RESPONSE: 'toAnswer',
  ANSWER_PHONE_SHARING_RESPONSE_NOT_VERIFY_PHONE_NUMBER: 'toAnswer',
  REJECT_SEND_PHONE_NUMBER: 'rejected',
  REJECT_SEND_PHONE_NUMBER_OTHER: 'rejected',
};

/** A request for a phone number that is unanswered or was refused. */
export function PhoneRequestCard({ message }: MessageProps<PhoneSharingDetail>) {
  const { status, statusName, fullname } = message.detail ?? {};
  const stage = status && stages[status];
  const isRejected = stage === 'rejected';

  return (
    <CardShadowMessage tint={isRejected ? AppColors.secondary_pink : undefined} containerStyle={styles.card}>
      <Row style={styles.header}>
        {!!stage && (
          <>
            <Icon icon="phone_callback" />
            <Markdown styles={{ text: styles.headline }}>{fullname}</Markdown>
          </>
        )}
      </Row>
      <SeparatorLine color={isRejected ? AppColors.white : AppColors.tertiary_grey_3} />
      {stage === 'waiting' && <StatusStrip text={statusName} textStyle={styles.waiting} />}
      {isRejected && <StatusStrip text={statusName} isMarkdown textStyle={styles.rejected} />}
      {stage === 'toAnswer' && (
        <View style={styles.answer}>
          <Row justifyContent="center" style={styles.numberRow}>
            <Icon icon="contact_phone" />
            <Text style={styles.number}>{formatNumberPhone(statusName)}</Text>
          </Row>
          <AnswerButtons
            acceptTitle="Chia sẻ"
            exclusive
            onAccept={() => acceptPhoneSharingService(String(message.id))}
            onReject={() => rejectPhoneSharingService(String(message.id))}
          />
        </View>
      )}
    </CardShadowMessage>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: AppSpaces.S8 },
  header: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  headline: { flex: 1, fontSize: FSize.S12, lineHeight: 22 },
  waiting: { color: AppColors.tertiary_grey, fontStyle: 'italic' },
  rejected: { color: AppColors.error, fontStyle: 'italic' },
  answer: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  numberRow: { gap: AppSpaces.S16 },
  number: { fontSize: FSize.S16, fontWeight: '700' },
});
